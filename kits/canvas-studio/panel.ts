import type { Ease } from '../../platform/ease.ts';
import type { Tweens } from '../../platform/tweens.ts';
import { VEIL } from '../../platform/veil.ts';
import { type ButtonDescriptor, drawButton } from './buttons.ts';

/**
 * How a panel slides in. It begins `from` canvas pixels to the right of its place, or below its place if `below` is
 * set.
 */
export interface Slide {
  from: number;
  seconds: number;
  ease: Ease;
  below?: boolean;
}

/** The parts of the game that a panel needs. */
export interface PanelStage {
  readonly ctx: CanvasRenderingContext2D;
  readonly tweens: Tweens;
  readonly config: { readonly slide: Slide };
  readonly delta: number;
  /** The button that a finger or the mouse holds down now. */
  readonly pressedButton: ButtonDescriptor | null;
}

/**
 * A function that draws a panel. Written as a method on purpose: TypeScript then also accepts functions whose parameter
 * is a subclass of `Panel`.
 */
type Art = { draw(panel: Panel): void }['draw'];

/** The pictures and buttons of a screen. A game that draws more than a few pictures extends this class. */
export class Panel {
  /** Canvas pixels that the panel still has to slide, often sideways. Scripts of hosts' pages use the name. */
  posY = 0;
  /** Phase of the animation in which buttons swell and shrink, in radians. */
  incY = 0;

  constructor(
    protected readonly stage: PanelStage,
    public panelType: string,
    public aButs: ButtonDescriptor[],
    private readonly drawArt: Art = () => undefined,
  ) {}

  get width(): number {
    return this.stage.ctx.canvas.width;
  }

  get height(): number {
    return this.stage.ctx.canvas.height;
  }

  /** Draws the panel's pictures, below or above the buttons. */
  protected renderArt(): void {
    this.drawArt(this);
  }

  /** Whether a button is visible now. An invisible button can't be pressed. */
  shows(_button: ButtonDescriptor): boolean {
    return true;
  }

  update(seconds = this.stage.delta): void {
    this.incY += 10 * seconds;
  }

  /** Slides the panel in. */
  startTween1({ from, seconds, ease } = this.stage.config.slide): void {
    this.posY = from;
    this.stage.tweens.to(this, { posY: 0 }, seconds, { ease });
  }

  /** Finds the first button with the frame `oldId`, and gives it another frame. Also moves it if a place is given. */
  switchBut(
    oldId: string,
    newId: string,
    aPos?: ButtonDescriptor['aPos'],
    align?: ButtonDescriptor['align'],
  ): ButtonDescriptor | null {
    const button = this.aButs.find((one) => one.id === oldId);
    if (!button) return null;
    return Object.assign(button, { id: newId, aPos: aPos ?? button.aPos, align: align ?? button.align });
  }

  render(butsOnTop = true): void {
    const { ctx } = this.stage;
    if (!butsOnTop) this.addButs(ctx);
    this.renderArt();
    if (butsOnTop) this.addButs(ctx);
  }

  addButs(ctx: CanvasRenderingContext2D): void {
    // Skip buttons that haven't appeared yet. Their animation would show them as dots.
    for (const [index, button] of this.aButs.entries())
      if (this.shows(button) && (button.scale ?? 1) > 0.001) this.drawButton(ctx, button, index);
  }

  /** Draws one button. The buttons swell at different times, depending on their `index`. */
  drawButton(ctx: CanvasRenderingContext2D, button: ButtonDescriptor, index: number): void {
    const swell = this.incY === 0 || button.noMove ? 0 : 3 * Math.sin(this.incY + 45 * index);
    // A pressed button shrinks a little, so that the player notices the press.
    const sunk = button === this.stage.pressedButton ? 0.06 : 0;
    drawButton(ctx, button, { [this.stage.config.slide.below ? 'down' : 'across']: this.posY, swell, sunk });
  }

  /** Writes plain text, for example a version number. `x` is its middle unless another alignment is given. */
  write(text: string, x: number, y: number, align: CanvasTextAlign = 'center', font = '15px Helvetica'): void {
    const { ctx } = this.stage;
    ctx.fillStyle = '#ffffff';
    ctx.font = font;
    ctx.textAlign = align;
    ctx.fillText(text, x, y);
  }

  /** Darkens everything that has been drawn so far. */
  dim(opacity: number): void {
    const { ctx } = this.stage;
    ctx.fillStyle = `rgba(0, 0, 0, ${opacity})`;
    ctx.fillRect(0, 0, this.width, this.height);
  }

  /** Dims the game's picture behind a pause. */
  veil(): void {
    const { ctx } = this.stage;
    ctx.globalAlpha = VEIL.alpha;
    ctx.fillStyle = VEIL.css;
    ctx.fillRect(0, 0, this.width, this.height);
    ctx.globalAlpha = 1;
  }
}
