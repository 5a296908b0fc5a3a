import { smooth, type Vec3 } from '../../base/maths.ts';
import { Material } from '../render/materials.ts';
import { Join } from '../render/model.ts';
import type { Part } from '../render/part.ts';

/** Tips of the glove's fingers, from the thumb on. */
const TIPS: readonly [z: number, y: number, thick: number][] = [
  [11.5, -13, 3.4],
  [6, -21.5, 3],
  [0.6, -22.6, 3],
  [-4.6, -21.4, 2.9],
  [-9, -17.6, 2.8],
];

/** A fielder's glove on a wrist: the fingers point along −y, x points to the palm, and the thumb is at +z. */
export function mitt(wrist: Part): void {
  // The inside of the pocket has a darker leather.
  wrist.group(Material.leather, (x, y, z) => [y, z, smooth(0.4, 1.2, x) * (Math.hypot(y + 11, z) < 7.4 ? 1 : 0)]);
  wrist.oval([0, -9.5, 0.6], [4.4, 10.4, 10.2]);
  for (const [z, y, thick] of TIPS) {
    const root: Vec3 = [0, -7, z * 0.62];
    wrist.cone(root, [2.6, y, z], thick, thick * 0.86, 1.1);
  }
  wrist.oval([1.4, -17, 8.6], [1.7, 6, 4.4], 1); // web between thumb and fingers
  wrist.oval([6.6, -11.4, 0.6], [4.9, 8.6, 7.8], 1.6, Join.cut);
  wrist.group(Material.leather, () => [0, 0, 1]);
  wrist.drum([0, 2.4, 0], [0, -2.6, 0], 4.2, 5, 0.9);
}
