import { cubic, type Ease, linear } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { ticker } from '../globals.ts';
import type { GameText } from './GameText.ts';

export const EASE_CUBIC_OUT = cubic.out;

/** Counts the number in a text, and in its shadow or outline, up or down to `target`. */
export class CRollingTextController {
  private readonly run: Tween;

  constructor(text: GameText, shadow: GameText | null, target: number, milliseconds: number, ease: Ease = linear) {
    const show = (value: number) => {
      if (text.destroyed) {
        this.run.stop();
        return;
      }
      for (const one of [text, shadow]) one?.setText(String(Math.round(value)));
    };
    this.run = ticker().feedback.value(Number(text.text) || 0, target, milliseconds / 1000, show, { ease });
  }

  /** Stops at the current number. */
  stop(): void {
    this.run.stop();
  }
}

/** Counts up or down to a score that changes often. A new count replaces the running one. */
export class CRollingScore {
  private controller: CRollingTextController | undefined;

  rolling(fill: GameText, outline: GameText | null, value: number, milliseconds = 750): void {
    this.controller?.stop();
    this.controller = new CRollingTextController(fill, outline, value, milliseconds);
  }
}
