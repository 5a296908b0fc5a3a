/*
 * Shows a heart that swells in steps and then pulses until it is stopped. `start` begins a chain
 * in which the end of each tween calls `swell` for the next step, and `stop` ends the tweens and
 * hides the heart.
 */
import { back } from '../../../../platform/ease.ts';
import type { Tweens } from '../../../../platform/tweens.ts';
import type { MovieClipExt } from '../../levels/movie-clip-ext.ts';

/**
 * Multiples of the original scale, not of the previous step: a heart of scale 0.5 grows to 0.55,
 * 1.1, 1.65 and 2.2.
 */
const STEPS = [1.1, 2.2, 3.3, 4.4];
const TIME = 0.5;

/** A heart that grows in four beats, then keeps beating. */
export class HeartPulse {
  private readonly scaleX: number;
  private readonly scaleY: number;

  constructor(
    private readonly tweens: Tweens,
    private readonly heart: MovieClipExt,
  ) {
    this.scaleX = heart.scaleX;
    this.scaleY = heart.scaleY;
    this.stop();
  }

  start(): void {
    const { heart, scaleX, scaleY } = this;
    this.stop();
    heart.visible = true;
    heart.scale.set(scaleX, scaleY);
    this.swell(0);
  }

  stop(): void {
    this.tweens.stop(this.heart);
    this.heart.visible = false;
  }

  private swell(step: number): void {
    const { heart, tweens } = this;
    const by = STEPS[step];
    // Past the last step, the heart swings endlessly between its present size and 1.1 times that.
    if (by === undefined) {
      const to = { scaleX: heart.scaleX * 1.1, scaleY: heart.scaleY * 1.1 };
      tweens.to(heart, to, TIME, { ease: back.out, repeat: Infinity, reflect: true });
      return;
    }
    const to = { scaleX: this.scaleX * by, scaleY: this.scaleY * by };
    tweens.to(heart, to, TIME, { ease: back.out, done: () => this.swell(step + 1) });
  }
}
