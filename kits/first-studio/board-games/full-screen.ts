import { type Container, Graphics } from 'pixi.js';
import { quad } from '../../../platform/ease.ts';
import { BackgroundStrip } from '../gfx/background-strip.ts';
import { Menu } from '../menus/menu.ts';
import { BACKGROUND, BoardMain } from './board-main.ts';
import { Plate } from './plate.ts';

const SLIDE = 0.3;
/** Presses count as soon as a sliding screen is this near to its place, in heights of the window. */
const NEARLY = 0.15;
const CARD = { image: 'plashka_Ba', corner: 44 };
const FOOT = { aside: 34, above: 26, below: 36 };

/** A screen that covers the whole window. It slides in from the bottom and leaves over the top. */
export abstract class FullScreen extends Menu {
  declare protected readonly main: BoardMain;
  private readonly strip = new BackgroundStrip(BoardMain.current.bgBatch.getTexture(BACKGROUND));
  protected readonly scenery = BoardMain.current.makeScenery();
  /** Cuts off the scenery at the screen's edges while the screen moves. */
  private edge: Graphics | null = null;
  /**
   * The size in units for which the screen was built. All its parts are placed for this size. After a change of the
   * window's size the screen is moved as a whole.
   */
  protected readonly built = { width: this.sWidth, height: this.sHeight };
  private slid = 0;
  /**
   * Where a press began while the screen had nearly arrived, and the complete tap, which waits until the screen has
   * arrived.
   */
  private earlyPress: { x: number; y: number } | null = null;
  private earlyTap: (() => void) | null = null;

  constructor() {
    super(BoardMain.current.batch);
    this.addChild(this.strip);
    if (this.scenery) this.addChild(this.scenery);
    this.layoutBackground();
    this.moveThisOnResize = true;
    this.moveByResizeCallBack = () => this.onResize();
  }

  /** How far the screen is from its place, in heights of the window. This height may change during the slide. */
  get slide(): number {
    return this.slid;
  }
  set slide(slide: number) {
    this.y += (slide - this.slid) * this.main.sHeight;
    this.slid = slide;
    this.clipScenery(slide !== 0);
  }

  override moveByResize(): void {
    super.moveByResize();
    this.earlyTap = null;
    this.y += this.slid * (this.main.sHeight - this.sHeight);
  }

  protected override get isReady(): boolean {
    return super.isReady && this.slid === 0;
  }

  override press(x: number, y: number): void {
    this.earlyPress = this.slid > 0 && this.slid < NEARLY ? { x, y } : null;
    super.press(x, y);
  }

  override btnClick(x: number, y: number): void {
    const { earlyPress: from } = this;
    if (!from) {
      super.btnClick(x, y);
      return;
    }
    this.earlyPress = null;
    this.earlyTap = () => {
      super.press(from.x, from.y);
      super.btnClick(x, y);
    };
    this.answerEarly();
  }

  override get hidesAll(): boolean {
    return this.slid === 0;
  }

  override updateFrame(milliseconds: number): void {
    this.scenery?.update(milliseconds / 1000);
    super.updateFrame(milliseconds);
  }

  /** Lays the screen out for its new size. */
  onResize(): void {
    this.layoutBackground();
  }

  /** Returns the y of an object that ends a little above the bottom edge of the window. */
  protected aboveBottom(height: number): number {
    return this.main.sHeight - 30 - height - this.restY;
  }

  /** The y of the screen when it isn't sliding. */
  private get restY(): number {
    return this.y - this.slid * this.main.sHeight;
  }

  /** A panel behind the screen's controls. The screen sets its size. */
  protected addCard(): Plate {
    return this.addChild(new Plate(this.getBitmapData(CARD.image), CARD.corner));
  }

  /** On upright screens a decorative board lies under the buttons at the bottom, so they get their own card. */
  protected layoutFoot(foot: Plate, buttons: readonly Container[]): void {
    foot.visible = this.main.sHeight > this.main.sWidth;
    const left = Math.min(...buttons.map(({ x }) => x)) - FOOT.aside;
    const right = Math.max(...buttons.map(({ x, width }) => x + width)) + FOOT.aside;
    const { y, height } = buttons[0]!;
    foot.resize(right - left, height + FOOT.above + FOOT.below).position.set(left, y - FOOT.above);
  }

  protected slideIn(delay = 0, seconds = SLIDE): void {
    this.slide = 1;
    this.main.tweens.to(this, { slide: 0 }, seconds, { delay, ease: quad.out, done: () => this.answerEarly() });
  }

  /** Handles a tap that came shortly before the screen arrived. */
  private answerEarly(): void {
    if (this.slid !== 0) return;
    const { earlyTap } = this;
    this.earlyTap = null;
    earlyTap?.();
  }

  /** Slides the screen out and closes it. Its buttons ignore presses from now on. */
  protected slideOut(done?: () => void): void {
    this.fire();
    const end = () => {
      done?.();
      this.close();
    };
    this.main.tweens.to(this, { slide: -1 }, SLIDE, { ease: quad.out, done: end });
  }

  /** Cuts off the scenery while the screen moves, because it extends beyond the edges of the screen. */
  private clipScenery(isMoving: boolean): void {
    const { scenery, edge } = this;
    if (!scenery || isMoving === (edge !== null)) return;
    this.edge = isMoving ? scenery.addChild(new Graphics()) : null;
    scenery.mask = this.edge;
    edge?.destroy();
    this.layoutBackground();
  }

  private layoutBackground(): void {
    for (const layer of [this.strip, this.scenery]) {
      layer?.position.set(-this.x, -this.restY);
      layer?.layout(this.main.sWidth, this.main.sHeight);
    }
    this.edge?.clear().rect(0, 0, this.main.sWidth, this.main.sHeight).fill(0xffffff);
  }
}
