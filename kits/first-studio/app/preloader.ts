import { Container, Sprite, type Texture } from 'pixi.js';
import { loadTexture } from '../../../platform/sheet.ts';
import { BackgroundStrip } from '../gfx/background-strip.ts';

const NAMES = ['sponsorLogo', 'gameLogo', 'loadMeter', 'loadBarContur', 'loadBarFill'] as const;

/** The pictures of the loading screen, as data URLs. */
export type LoadingPictures = Record<(typeof NAMES)[number], string>;

const GAPS = { belowSponsor: 60, belowLogo: 50, aboveBar: 5 };
/** The outline extends beyond the bar by this many units on each side. */
const EDGE = 2;
/** The bar follows the real progress smoothly: its speed per second is the remaining distance times this factor. */
const GLIDE = 8;

/** The loading screen: the logos of sponsor and game above a bar, and a picture that swings at the end of the bar. */
export class Preloader extends Container {
  private readonly strip: BackgroundStrip | null;
  private readonly column = new Container();
  private readonly bar: Sprite;
  private readonly meter: Sprite;
  private readonly barWidth: number;
  private part = 0;
  private shown = 0;
  private swing = 0;

  static async open(pictures: LoadingPictures, background?: Texture): Promise<Preloader> {
    return new Preloader(await Promise.all(NAMES.map((name) => loadTexture(pictures[name]))), background);
  }

  private constructor(textures: Texture[], background?: Texture) {
    super();
    this.strip = background ? this.addChild(new BackgroundStrip(background)) : null;
    this.addChild(this.column);
    const [sponsor, game, meter, contur, bar] = textures.map((texture) => new Sprite(texture)) as [
      Sprite,
      Sprite,
      Sprite,
      Sprite,
      Sprite,
    ];
    sponsor.x = -sponsor.width / 2;
    game.position.set(-game.width / 2, sponsor.height + GAPS.belowSponsor);
    const foot = game.y + game.height + GAPS.belowLogo;
    bar.position.set(-bar.width / 2, foot + GAPS.aboveBar);
    contur.position.set(bar.x - EDGE, bar.y - EDGE);
    meter.anchor.set(0.5, 1);
    meter.y = foot + GAPS.aboveBar;
    this.column.addChild(sponsor, game, contur, bar, meter);
    this.bar = bar;
    this.meter = meter;
    this.barWidth = bar.width;
    this.update(0);
  }

  /** Centres the column, and shrinks it if it doesn't fit. */
  layout(width: number, height: number): void {
    const { column } = this;
    this.strip?.layout(width, height);
    column.scale.set(1);
    column.scale.set(Math.min(1, height / (column.height + 50), width / (column.width + 20)));
    column.position.set(width / 2, (height - column.height) / 2);
  }

  /** Sets how much is loaded, from 0 to 1. */
  progress(part: number): void {
    this.part = part;
  }

  update(seconds: number): void {
    this.shown += (this.part - this.shown) * Math.min(1, GLIDE * seconds);
    this.bar.width = Math.max(this.barWidth * this.shown, 1);
    this.meter.x = this.bar.x + this.bar.width;
    this.swing += seconds * 10;
    this.meter.angle = 15 * Math.sin(this.swing);
  }
}
