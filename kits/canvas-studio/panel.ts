import type { Ease } from '../../platform/ease.ts';
import type { Tweens } from '../../platform/tweens.ts';
import { type ButtonDescriptor, buttonBox } from './buttons.ts';
import { drawFrame } from './frames.ts';

/** What a panel needs of the game that shows it. */
export interface PanelStage {
  readonly ctx: CanvasRenderingContext2D;
  readonly tweens: Tweens;
  readonly slideEase: Ease;
  readonly delta: number;
  /** The button that a finger or the mouse holds down now. */
  readonly pressedButton: ButtonDescriptor | null;
}

/** A screen's own drawing with its buttons. Each game draws its screens in `renderArt`. */
export abstract class Panel {
  /** Slide offset: 500 when the screen opens, 0 at rest. */
  posY = 0;
  /** Phase of the swelling buttons. */
  incY = 0;

  constructor(
    protected readonly stage: PanelStage,
    readonly panelType: string,
    public aButs: ButtonDescriptor[],
  ) {}

  protected abstract renderArt(): void;

  update(): void {
    this.incY += 10 * this.stage.delta;
  }

  /** Slides the screen in. */
  startTween1(): void {
    this.posY = 500;
    this.stage.tweens.to(this, { posY: 0 }, 0.5, { ease: this.stage.slideEase });
  }

  /** Gives the first button that shows one frame another one. */
  switchBut(oldId: string, newId: string): ButtonDescriptor | undefined {
    const button = this.aButs.find((one) => one.id === oldId);
    if (button) button.id = newId;
    return button;
  }

  render(butsOnTop = true): void {
    const { ctx } = this.stage;
    if (!butsOnTop) this.addButs(ctx);
    this.renderArt();
    if (butsOnTop) this.addButs(ctx);
  }

  addButs(ctx: CanvasRenderingContext2D): void {
    for (const [index, button] of this.aButs.entries()) {
      const swell = this.incY === 0 || button.noMove ? 0 : 3 * Math.sin(this.incY + 45 * index);
      const { left, top, width, height } = buttonBox(button, ctx.canvas);
      const { img, oData } = button.oImgData;
      // A held button sinks a little, so that the finger feels it.
      const sunk = button === this.stage.pressedButton ? 0.06 : 0;
      drawFrame(
        ctx,
        img,
        oData.oAtlasData[button.id]!,
        left + this.posY - swell / 2 + (width * sunk) / 2,
        top + swell / 2 + height * sunk,
        width * (1 - sunk) + swell,
        height * (1 - sunk) - swell,
      );
    }
  }
}
