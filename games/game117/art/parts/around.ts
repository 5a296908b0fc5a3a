import { TAU } from '../../../../art/base/maths.ts';
import { noise } from '../../../../art/base/noise.ts';
import { PERIOD } from '../../rules/perspective.ts';

/** Noise along the road that repeats after one period without a seam. The more `turns`, the faster it changes. */
export const alongRoad = (x: number, y: number, turns: number): number => {
  const a = (y / PERIOD) * TAU;
  const r = turns / TAU;
  return noise(x + 40 + Math.cos(a) * r, 40 + Math.sin(a) * r, x * 0.37);
};
