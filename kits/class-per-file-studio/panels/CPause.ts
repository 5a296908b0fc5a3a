import { quart } from '../../../platform/ease.ts';
import { VEIL } from '../../../platform/veil.ts';
import { getSprite, globals, settings, ticker } from '../globals.ts';
import { Layer } from '../Layer.ts';
import { ON_MOUSE_UP } from '../settings.ts';
import type { TextOptions } from '../texts/GameText.ts';
import { CGfxButton } from '../widgets/CGfxButton.ts';
import { createPauseHeading } from './pause-heading.ts';

const FADE = 0.15;

interface PauseOptions {
  text: string;
  style?: Partial<TextOptions>;
  /** Distance of the continue button below the centre of the canvas. */
  buttonY: number;
}

/** Darkens the match, and pauses it and the ticker until the player continues. */
export class CPause {
  private readonly layer = new Layer();
  private isLeaving = false;

  constructor(options: PauseOptions) {
    const { CANVAS_WIDTH: w, CANVAS_HEIGHT: h } = settings();
    const { text, style, buttonY } = options;
    const { layer } = this;
    layer.alpha = 0;
    layer.addShade(VEIL.alpha);
    layer.addChild(createPauseHeading({ x: w / 2, y: h / 2 - 100 }, text, { size: 70, ...style }));
    new CGfxButton(w / 2, h / 2 + buttonY, getSprite('but_continue'), layer).addEventListener(
      ON_MOUSE_UP,
      this._onLeavePause,
      this,
    );
    layer.tweens.to(layer, { alpha: 1 }, FADE, { ease: quart.out, done: () => this.onPause(true) });
  }

  onPause(flag: boolean): void {
    globals.s_oGame?.pause?.(flag);
  }

  /** Only the first press counts. Otherwise a player who taps fast would restart the fade-out again and again. */
  _onLeavePause(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    // The fade-out needs the ticker. A fade-in that is still running is ended, because it would pause the match again.
    ticker().paused = false;
    this.layer.tweens.clear();
    this.layer.tweens.to(this.layer, { alpha: 0 }, FADE, {
      ease: quart.in,
      done: () => {
        this.onPause(false);
        globals.s_oInterface?.unloadPause?.();
      },
    });
  }

  unload(): void {
    this.layer.remove();
  }
}
