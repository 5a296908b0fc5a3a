import type { Ease } from '../../platform/ease.ts';
import type { Tweens } from '../../platform/tweens.ts';
import { VEIL } from '../../platform/veil.ts';
import { type ButtonDescriptor, drawButton } from './buttons.ts';

/** How a panel comes in: from this many pixels to the right of its place, or below it. */
export interface Slide {
  from: number;
  seconds: number;
  ease: Ease;
  below?: boolean;
}

/** What a panel needs of the game that shows it. */
export interface PanelStage {
  readonly ctx: CanvasRenderingContext2D;
  readonly tweens: Tweens;
  readonly config: { readonly slide: Slide };
  readonly delta: number;
  /** The button that a finger or the mouse holds down now. */
  readonly pressedButton: ButtonDescriptor | null;
}

/** Draws a panel. As a method's type it also takes what draws only a game's own class of panels, which gets itself. */
type Art = { draw(panel: Panel): void }['draw'];

/** A screen's own drawing with its buttons. Games that draw more than a few pictures extend it. */
export class Panel {
  /** Way that is left of the slide; 0 at rest. */
  posY = 0;
  /** Phase of the swelling buttons. */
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

  /** What lies under the buttons, or over them. */
  protected renderArt(): void {
    this.drawArt(this);
  }

  /** Whether a button can be seen now. What can't be seen can't be pressed either. */
  shows(_button: ButtonDescriptor): boolean {
    return true;
  }

  update(seconds = this.stage.delta): void {
    this.incY += 10 * seconds;
  }

  /** Slides the screen in. */
  startTween1({ from, seconds, ease } = this.stage.config.slide): void {
    this.posY = from;
    this.stage.tweens.to(this, { posY: 0 }, seconds, { ease });
  }

  /** Gives the first button that shows one frame another one, and another place if that is told. */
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
    // One that is still to come would swell into a dot.
    for (const [index, button] of this.aButs.entries())
      if (this.shows(button) && (button.scale ?? 1) > 0.001) this.drawButton(ctx, button, index);
  }

  /** Draws one button; its place in the list sets it apart from the others that swell. */
  drawButton(ctx: CanvasRenderingContext2D, button: ButtonDescriptor, index: number): void {
    const swell = this.incY === 0 || button.noMove ? 0 : 3 * Math.sin(this.incY + 45 * index);
    // A held button sinks a little, so that the finger feels it.
    const sunk = button === this.stage.pressedButton ? 0.06 : 0;
    drawButton(ctx, button, { [this.stage.config.slide.below ? 'down' : 'across']: this.posY, swell, sunk });
  }

  /** Plain text, as that of a version. `x` is its middle unless another alignment is given. */
  write(text: string, x: number, y: number, align: CanvasTextAlign = 'center', font = '15px Helvetica'): void {
    const { ctx } = this.stage;
    ctx.fillStyle = '#ffffff';
    ctx.font = font;
    ctx.textAlign = align;
    ctx.fillText(text, x, y);
  }

  /** Darkens what lies behind the panel. */
  dim(opacity: number): void {
    const { ctx } = this.stage;
    ctx.fillStyle = `rgba(0, 0, 0, ${opacity})`;
    ctx.fillRect(0, 0, this.width, this.height);
  }

  /** What lies behind a pause stays half lit. */
  veil(): void {
    const { ctx } = this.stage;
    ctx.globalAlpha = VEIL.alpha;
    ctx.fillStyle = VEIL.css;
    ctx.fillRect(0, 0, this.width, this.height);
    ctx.globalAlpha = 1;
  }
}
