import { linear } from '../../../base/colour.ts';
import { smooth } from '../../../base/maths.ts';
import { limb, melt } from '../../mesh/distance.ts';
import { meshOf } from '../../mesh/skin.ts';
import { lay } from '../../paint.ts';
import type { Part } from '../../renderer/model.ts';

/** Arms of a cactus: side, height where the arm leaves the trunk, distance from the trunk, and height of the tip. */
const ARMS = [
  [-1, 0.95, 0.36, 1.72],
  [1, 1.25, 0.34, 1.95],
] as const;

/** A ribbed cactus about 2.4 m high. */
export function cactus(arms = 2): Part[] {
  const form = (x: number, y: number, z: number) => {
    let d = limb(x, y, z, [0, 0, 0], [0, 2.2, 0], 0.19, 0.17);
    let [cx, turn] = [0, Math.atan2(z, x)];
    for (const [side, from, out, to] of ARMS.slice(0, arms)) {
      const bend = limb(x, y, z, [0, from, 0], [side * out, from + 0.1, 0], 0.115);
      const arm = limb(x, y, z, [side * out, from + 0.1, 0], [side * out, to, 0], 0.125, 0.115);
      if (arm < d) [cx, turn] = [side * out, Math.atan2(z, x - side * out)];
      d = melt(d, melt(bend, arm, 0.05), 0.05);
    }
    return d + 0.014 * Math.cos(turn * 9) * smooth(0, 0.05, Math.abs(x - cx) + Math.abs(z));
  };
  const tip = linear('#a9dd6a');
  return [
    {
      mesh: meshOf(form, [-0.6, -0.05, -0.25], [0.6, 2.45, 0.25], 0.026),
      material: {
        colour: linear('#3f9a56'),
        rough: 0.7,
        mirror: 0.01,
        wrap: 0.15,
        paint: (s) => lay(s.colour, tip, smooth(0.9, 2.4, s.local[1]) * 0.45),
      },
    },
  ];
}
