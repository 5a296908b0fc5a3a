import type { Vec3 } from '../../base/maths.ts';
import { sphere } from '../mesh/solids.ts';
import { dim } from '../paint.ts';
import { chain, type Matrix, move } from '../renderer/matrix.ts';
import type { Part } from '../renderer/model.ts';
import { AT_REST, type BallName, skinOf } from './ball.ts';
import type { BallSkin } from './skin.ts';

/** A ball of radius `r` for scenes, its middle at a place. */
export function ballPart(kind: BallName | BallSkin, r: number, at: Vec3, rotation: Matrix = AT_REST): Part {
  const skin = skinOf(kind);
  const [m0, m1, m2, , m4, m5, m6, , m8, m9, m10] = rotation;
  return {
    mesh: sphere(r, 72, 36),
    at: chain(move(...at), rotation),
    material: {
      colour: [1, 1, 1],
      rough: skin.rough,
      mirror: skin.mirror,
      wrap: skin.wrap,
      paint(s) {
        const q = 1 / Math.hypot(...s.local);
        const x = s.local[0] * q;
        const y = s.local[1] * q;
        const z = s.local[2] * q;
        if (skin.height) {
          const step = Math.max(0.006, s.pixel * q);
          const h = skin.height(x, y, z, true);
          const gx = (skin.height(x + step, y, z, true) - h) / step;
          const gy = (skin.height(x, y + step, z, true) - h) / step;
          const gz = (skin.height(x, y, z + step, true) - h) / step;
          const w: Vec3 = [m0 * gx + m1 * gy + m2 * gz, m4 * gx + m5 * gy + m6 * gz, m8 * gx + m9 * gy + m10 * gz];
          const n = s.normal;
          const outward = w[0] * n[0] + w[1] * n[1] + w[2] * n[2];
          for (let k = 0; k < 3; k++) n[k] = n[k]! * (1 + outward) - w[k]!;
          dim(n, 1 / Math.hypot(...n));
        }
        const shared = Object.assign(s, { pit: 0, fluff: 1, fine: true });
        skin.paint(shared, x, y, z);
        if (shared.pit) dim(s.colour, 1 - shared.pit);
      },
    },
  };
}
