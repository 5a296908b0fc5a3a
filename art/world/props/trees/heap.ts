import type { Vec3 } from '../../../base/maths.ts';
import { type Form, melt, oval } from '../../mesh/distance.ts';

export type Puff = readonly [x: number, y: number, z: number, r: number];
/** A heap of balls melted together around an oval core. */
export function heap(puffs: readonly Puff[], middle: Vec3, core: Vec3, soft: number): Form {
  return (x, y, z) => {
    let d = oval(x - middle[0], y - middle[1], z - middle[2], ...core);
    for (const [px, py, pz, r] of puffs) d = melt(d, Math.hypot(x - px, y - py, z - pz) - r, soft);
    return d;
  };
}
