import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { settings } from '../globals.ts';
import { lettering } from './lettering.ts';

/** Pixels below the middle of the canvas: between the goalkeeper's feet and the ball. */
const LOWER = 104;

/** A text that explains how to shoot. It is invisible until `fadeAnim` is called. */
export class CHelpText extends GameText {
  constructor(
    text: string,
    private readonly layer: Layer,
  ) {
    const { CANVAS_WIDTH_HALF: x, CANVAS_HEIGHT_HALF: y } = settings;
    super(text, x, y + LOWER, { ...lettering(56), baseline: 'middle' });
    this.alpha = 0;
    layer.addChild(this);
  }

  fadeAnim(alpha: number, done?: () => void): void {
    const { tweens } = this.layer;
    tweens.stop(this);
    tweens.to(this, { alpha }, settings.MS_TIME_FADE_HELP_TEXT / 1000, { done });
  }
}
