import { cubic, type Ease, sine } from '../../../platform/ease.ts';

const eased = (ease: Ease) => (t: number, b: number, c: number, d: number) => b + c * ease(t / d);

export const easeLinear = eased((t) => t);
export const easeInSine = eased(sine.in);

/** Calculates tweens for objects that move with the game's ticks. */
export class CTweenController {
  easeLinear = easeLinear;
  easeOutCubic = eased(cubic.out);

  tweenValue(start: number, end: number, factor: number): number {
    return start + (end - start) * factor;
  }
}
