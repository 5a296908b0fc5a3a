import { Container, Graphics } from 'pixi.js';

const BAR = { width: 218, height: 13 };
const INK = 0x1a1d42;

/** The loading screen: the game's mark above a bar, on whose end a checker swings. */
export class Preloader extends Container {
  private readonly column = this.addChild(new Container());
  private readonly fill = new Graphics().roundRect(0, 0, BAR.width, BAR.height, BAR.height / 2).fill(0xffb422);
  private readonly meter = checker(13, 0xf4513f, 0xdb3340);
  private swing = 0;

  constructor(mark: Container) {
    super();
    const outline = new Graphics().roundRect(-4, -4, BAR.width + 8, BAR.height + 8, BAR.height / 2 + 4).fill(INK);
    const bar = this.column.addChild(new Container());
    bar.addChild(outline, this.fill, this.meter);
    this.meter.pivot.y = BAR.height / 2;
    this.meter.y = BAR.height;
    const size = mark.getLocalBounds();
    mark.position.set(-size.x - size.width / 2, -size.y);
    bar.position.set(-BAR.width / 2, size.height + 50);
    this.column.addChild(mark);
    this.progress(0);
  }

  /** Centres the column, and shrinks it where it doesn't fit. */
  layout(width: number, height: number): void {
    const { column } = this;
    column.scale.set(1);
    column.scale.set(Math.min(1, height / (column.height + 50), width / (column.width + 20)));
    column.position.set(width / 2, (height - column.height) / 2);
  }

  /** The share of what must be loaded. */
  progress(part: number): void {
    this.fill.scale.x = Math.max(part, 0.001);
    this.meter.x = BAR.width * part;
    this.swing += 0.6;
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
