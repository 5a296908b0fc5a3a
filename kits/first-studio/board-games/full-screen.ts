import { quad } from '../../../platform/ease.ts';
import { Menu } from '../menus/menu.ts';
import { BackgroundStrip } from './background-strip.ts';
import { BACKGROUND, BoardMain } from './board-main.ts';
import { Plate } from './plate.ts';

const SLIDE = 0.3;
const CARD = { image: 'plashka_Ba', corner: 44 };

/** A screen that covers everything. It comes from below and leaves over the top. */
export abstract class FullScreen extends Menu {
  declare protected readonly main: BoardMain;
  private readonly strip = new BackgroundStrip(BoardMain.current.bgBatch.getTexture(BACKGROUND));
  protected readonly scenery = BoardMain.current.makeScenery();
  private slidBy = 0;

  constructor() {
    super(BoardMain.current.batch);
    this.addChild(this.strip);
    if (this.scenery) this.addChild(this.scenery);
    this.layoutBackground();
    this.moveThisOnResize = true;
    this.moveByResizeCallBack = () => this.onResize();
  }

  /** How far the screen is from its place. */
  get slide(): number {
    return this.slidBy;
  }
  set slide(slide: number) {
    this.y += slide - this.slidBy;
    this.slidBy = slide;
  }

  protected override get isReady(): boolean {
    return super.isReady && this.slidBy === 0;
  }

  override updateFrame(milliseconds: number): void {
    this.scenery?.update(milliseconds / 1000);
    super.updateFrame(milliseconds);
  }

  /** Lays the screen out for its new size. */
  onResize(): void {
    this.layoutBackground();
  }

  /** The top of something that stands at a distance from the bottom edge of the screen. */
  protected aboveBottom(height: number, gap = 30): number {
    return this.slidBy - this.y + this.main.sHeight - gap - height;
  }

  /** A window that holds the screen's controls; the screen gives it its size. */
  protected addCard(): Plate {
    return this.addChild(new Plate(this.getBitmapData(CARD.image), CARD.corner));
  }

  protected slideIn(delay = 0, seconds = SLIDE): void {
    this.slide = this.main.sHeight;
    this.main.tweens.to(this, { slide: 0 }, seconds, { delay, ease: quad.out });
  }

  /** Leaves and closes. From now on its buttons are dead. */
  protected slideOut(done?: () => void): void {
    this.fire();
    const end = () => {
      done?.();
      this.close();
    };
    this.main.tweens.to(this, { slide: -this.main.sHeight }, SLIDE, { ease: quad.out, done: end });
  }

  private layoutBackground(): void {
    for (const layer of [this.strip, this.scenery]) {
      layer?.position.set(-this.x, this.slidBy - this.y);
      layer?.layout(this.main.sWidth, this.main.sHeight);
    }
  }
}
