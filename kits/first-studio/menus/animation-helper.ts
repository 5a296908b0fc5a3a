import type { Ease } from '../../../platform/ease.ts';
import type { Random } from '../../../platform/random.ts';
import type { Tweens } from '../../../platform/tweens.ts';

/** Seconds for which an object shakes, and how far it moves at most, in units. */
const SECONDS = 0.8;
const AMPLITUDE = 5;

/** Jumps between random values that get smaller and end at 0. */
const shakeEase =
  (random: Random): Ease =>
  (part) => {
    if (part >= 1) return 0;
    const reach = (1 - part) ** 2;
    const sign = random() > 0.5 ? 1 : -1;
    return reach / 2 + (sign * random() * reach) / 2;
  };

/** Shakes an object. It ends at its original place. */
export function shake(tweens: Tweens, random: Random, target: { x: number; y: number }): void {
  for (const key of ['x', 'y'] as const) {
    const from = target[key];
    const ease = shakeEase(random);
    const move = (part: number) => {
      target[key] = from + AMPLITUDE * ease(part);
    };
    tweens.value(0, 1, SECONDS, move);
  }
}
