import { inside } from '../../paint.ts';

/**
 * How much the second colour covers a point, from 0 to 1. `a`: distance from the car's middle. `up`: how far the
 * surface faces up.
 */
export type Pattern = (x: number, y: number, a: number, up: number, soft: number) => number;

export const stripes: Pattern = (_x, _y, a, up, soft) => (up > 0.05 ? inside(Math.abs(a - 0.2) - 0.12, soft) : 0);

export const roof: Pattern = (x, y, a, up, soft) =>
  Math.max(up > 0.6 && y > 1.1 ? 1 : 0, up < 0.5 && a > 0.5 ? inside(Math.abs(y - 0.5) - 0.07, soft) : 0) *
  (x < 9 ? 1 : 0);

export const band: Pattern = (_x, _y, a, up, soft) => (up > 0.05 ? inside(a - 0.3, soft) : 0);

export const tail: Pattern = (x, y, _a, _up, soft) => inside(x + 0.95 - (y - 0.6) * 0.6, soft);

export const halves: Pattern = (x, y, a, _up, soft) => inside(x + 0.3 - y * 0.7 + a * 0.35, soft);

export const flames: Pattern = (x, y, a, _up, soft) =>
  inside(0.35 + 0.3 * Math.abs(((a * 2.6 + y * 2.2) % 1) - 0.5) * 2 + (y > 0.9 ? 0.3 : 0) - x, soft);

export const edge: Pattern = (_x, y, a, up, soft) =>
  Math.max(inside(y - 0.42, soft), up > 0.3 ? inside(Math.abs(a - 0.08) - 0.07, soft) : 0);
