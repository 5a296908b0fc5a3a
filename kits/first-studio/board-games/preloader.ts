import { Container, Graphics, type Renderer, Sprite, type Texture } from 'pixi.js';
import { BackgroundStrip } from './background-strip.ts';

const BAR = { width: 218, height: 13 };
const INK = 0x1a1d42;
/** Of the way that is left, so much is made up in a second: the bar glides. */
const GLIDE = 8;

/** The loading screen: the game's mark above a bar, on whose end a checker swings. */
export class Preloader extends Container {
  private readonly strip: BackgroundStrip;
  private readonly column = new Container();
  private readonly fill: Container;
  private readonly meter: Container;
  private part = 0;
  private shown = 0;
  private swing = 0;

  constructor(renderer: Renderer, background: Texture, mark: Container) {
    super();
    // Drawn once, in a picture with soft edges.
    const bake = (drawing: Container) => {
      const { x, y } = drawing.getLocalBounds();
      const texture = renderer.generateTexture({ target: drawing, antialias: true, resolution: 2 });
      const baked = new Container();
      baked.addChild(new Sprite(texture)).position.set(x, y);
      return baked;
    };
    const pill = (edge: number, color: number) =>
      new Graphics()
        .roundRect(-edge, -edge, BAR.width + 2 * edge, BAR.height + 2 * edge, BAR.height / 2 + edge)
        .fill(color);
    this.strip = this.addChild(new BackgroundStrip(background));
    this.addChild(this.column);
    this.fill = bake(pill(0, 0xffb422));
    this.meter = bake(checker(14, 0xf4513f, 0xdb3340));
    const logo = bake(mark);
    const bar = new Container();
    bar.addChild(bake(pill(5, INK)), this.fill, this.meter);
    const size = logo.getLocalBounds();
    logo.position.set(-size.x - size.width / 2, -size.y);
    bar.position.set(-BAR.width / 2, size.height + 50);
    this.meter.y = BAR.height / 2;
    this.column.addChild(logo, bar);
    this.update(0);
  }

  /** Centres the column, and shrinks it where it doesn't fit. */
  layout(width: number, height: number): void {
    const { column } = this;
    this.strip.layout(width, height);
    column.scale.set(1);
    column.scale.set(Math.min(1, height / (column.height + 50), width / (column.width + 20)));
    column.position.set(width / 2, (height - column.height) / 2);
  }

  /** The share of what must be loaded. */
  progress(part: number): void {
    this.part = part;
  }

  update(seconds: number): void {
    this.shown += (this.part - this.shown) * Math.min(1, GLIDE * seconds);
    this.fill.scale.x = Math.max(this.shown, 0.001);
    this.meter.x = BAR.width * this.shown;
    this.swing += seconds * 10;
    this.meter.angle = 15 * Math.sin(this.swing);
  }
}

/** A round piece, seen from above. */
export function checker(radius: number, face: number, wall: number): Graphics {
  return new Graphics()
    .circle(0, radius * 0.12, radius * 1.08)
    .fill(INK)
    .circle(0, radius * 0.1, radius * 0.96)
    .fill(wall)
    .circle(0, 0, radius * 0.94)
    .fill(face)
    .circle(0, 0, radius * 0.58)
    .stroke({ width: radius * 0.12, color: wall });
}
