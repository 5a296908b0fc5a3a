import type { Container } from 'pixi.js';
import type { Random } from '../../../platform/random.ts';
import type { Tweens } from '../../../platform/tweens.ts';

/** The part of `x` and `y` that each step uses. It shrinks with each step, and y changes its sign. */
const STEPS = [
  [1, 1],
  [0.8, -0.8],
  [0.6, 0.6],
  [0.4, -0.4],
  [0.2, 0.2],
  [0, 0],
] as const;

/** Shakes a screen's picture around its place at (0, 0), by up to `x` and `y`, in six steps of `seconds` each. */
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
