import type { Container } from 'pixi.js';
import type { Random } from '../../../platform/random.ts';
import type { Tweens } from '../../../platform/tweens.ts';

/** Shares of the strength in each step: ever less, up and down in turn. */
const STEPS = [
  [1, 1],
  [0.8, -0.8],
  [0.6, 0.6],
  [0.4, -0.4],
  [0.2, 0.2],
  [0, 0],
] as const;

/** Shakes a screen's picture, which rests at (0, 0), by up to `x` and `y`; each of its six steps takes `seconds`. */
export function displayShock(
  picture: Container,
  tweens: Tweens,
  seconds: number,
  x: number,
  y: number,
  random: Random = Math.random,
): void {
  const go = (step: number) => {
    const shares = STEPS[step];
    if (!shares) return;
    const to = { x: Math.round(random() * shares[0] * x), y: Math.round(random() * shares[1] * y) };
    tweens.to(picture, to, seconds, { done: () => go(step + 1) });
  };
  go(0);
}
