/*
 * Shows a panel with text, pictures and, unless it is timed, one or two buttons, over a fill that
 * fades in. The panel drops in from above, and an answer sends it out downwards. Button clicks and
 * the timer both end in one method, which accepts a single answer per window and passes it to the
 * callback. A shared set holds the windows that are still unanswered.
 */
import type { Container, Sprite } from 'pixi.js';
import { linear, quad } from '../../../platform/ease.ts';
import { Menu } from '../menus/menu.ts';
import { BoardMain } from './board-main.ts';

const SLIDE = 0.3;

/** The name of a picture, or a picture with its scale. */
export type Shown = string | { readonly image: string; readonly scale: number };

/** A notice or a question over the board. The game waits until it is closed. */
export class InformWindow extends Menu {
  private static readonly open = new Set<InformWindow>();

  private readonly panel: Container;
  /**
   * The panel's y at rest, fixed at construction. Both slides are measured from it, and presses
   * count only while the panel is exactly there.
   */
  private readonly restY: number;

  /** Whether any such window is open. */
  static get isActive(): boolean {
    return InformWindow.open.size > 0;
  }

  constructor(
    text: string,
    private readonly isAskWindow = false,
    private readonly askCallBack: ((answer: boolean) => void) | null = null,
    images: readonly Shown[] | null = null,
    delay = 0,
    private readonly timed = false,
  ) {
    super(BoardMain.current.batch);
    InformWindow.open.add(this);
    this.moveThisOnResize = true;
    this.moveByResizeCallBack = () => this.onResize();
    const fill = this.getFillOverlay();

    this.panel = this.getSprite();
    const plate = this.getBimap(timed ? 'InformPlashka' : 'plashka_A', undefined, this.panel);
    // A timed window has no buttons, so its pictures are centred on the whole plate instead of the
    // part above the buttons.
    const buttonsTop = timed ? plate.height : this.addAnswers(plate);
    if (text) this.addWords(text, plate);
    this.addImages(images ?? [], plate.width, buttonsTop / 2);

    this.panel.x = (this.sWidth - plate.width) / 2;
    this.restY = (this.sHeight - plate.height) / 2;
    this.panel.y = this.restY - this.sHeight;
    fill.alpha = 0;
    const { tweens } = this.main;
    tweens.to(fill, { alpha: 1 }, SLIDE, { delay, ease: linear });
    tweens.to(this.panel, { y: this.restY }, SLIDE, { delay, ease: quad.out });
    // In seconds, counted from construction, so the delay is added. With a delay of 0.5 the panel
    // arrives at 0.8 and the window answers itself with true at 2.
    if (timed) tweens.after(Math.round(1500 + 1000 * delay) / 1000, () => this.timeCLose());
  }

  yesClick(): void {
    this.answer(true);
  }

  noClick(): void {
    this.answer(false);
  }

  timeCLose(): void {
    this.answer(true);
  }

  onResize(): void {
    this.fitOverlay();
  }

  protected override get isReady(): boolean {
    return super.isReady && this.panel.y === this.restY;
  }

  override destroy(options?: Parameters<Menu['destroy']>[0]): void {
    // Covers a window that is destroyed without an answer, which would otherwise keep `isActive`
    // true.
    InformWindow.open.delete(this);
    super.destroy(options);
  }

  private answer(answer: boolean): void {
    // The timer can still run out after the window has been answered or destroyed. The callback
    // must not run then.
    if (!InformWindow.open.has(this)) return;
    this.animateClose();
    // Released before the callback, which runs while the panel is still sliding out.
    if (this.main.overlayMaker === this) this.main.overlayMaker = null;
    this.askCallBack?.(answer);
  }

  protected animateClose(): void {
    InformWindow.open.delete(this);
    this.fire();
    const { tweens } = this.main;
    tweens.to(this.fill!, { alpha: 0.01 }, 0.25, { ease: linear });
    const y = this.restY + this.main.sHeight;
    tweens.to(this.panel, { y }, SLIDE, { ease: quad.out, done: () => this.close() });
  }

  /** Adds the buttons at the bottom of the panel. Returns the y at which they begin. */
  private addAnswers(plate: Sprite): number {
    const y = plate.height - 20 - this.getBitmapData('yes').height;
    const yes = this.addButton('yes', 0, y, !this.isAskWindow, false, () => this.yesClick(), this.panel);
    if (this.isAskWindow) {
      const middle = plate.width / 2;
      yes.x = middle - 20 - yes.width;
      this.addButton('no', middle + 20, y, false, false, () => this.noClick(), this.panel);
    }
    return y;
  }

  private addWords(words: string, plate: Sprite): void {
    const field = this.addText(40, 0x000000, plate.width / 2, this.timed ? 10 : 25, this.panel);
    field.style.wordWrap = true;
    field.style.wordWrapWidth = plate.width - 50;
    field.text = words;
  }

  private addImages(shown: readonly Shown[], width: number, middle: number): void {
    const images = shown.map((one) => {
      const { image, scale } = typeof one === 'string' ? { image: one, scale: 1 } : one;
      const picture = this.getBimap(image, undefined, this.panel);
      picture.scale.set(scale);
      return picture;
    });
    // Starts at -1 because there is no gap after the last picture: two pictures 50 wide take -1 +
    // 51 + 51 = 101.
    const all = images.reduce((sum, image) => sum + image.width + 1, -1);
    let x = (width - all) / 2;
    for (const image of images) {
      image.position.set(x, middle - image.height / 2);
      x += image.width + 1;
    }
  }
}
