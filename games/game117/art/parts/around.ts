import { TAU } from '../../../../art/base/maths.ts';
import { noise } from '../../../../art/base/noise.ts';
import { PERIOD } from '../../rules/perspective.ts';

/** Noise over the road's length that joins after a period: more `turns` have it change faster. */
export const alongRoad = (x: number, y: number, turns: number): number => {
  const a = (y / PERIOD) * TAU;
  const r = turns / TAU;
  return noise(x + 40 + Math.cos(a) * r, 40 + Math.sin(a) * r, x * 0.37);
};
