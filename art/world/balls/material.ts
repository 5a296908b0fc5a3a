import type { Vec3 } from '../../base/maths.ts';
import { sphere } from '../mesh/solids.ts';
import { dim } from '../paint.ts';
import { chain, type Matrix, move } from '../renderer/matrix.ts';
import type { Part } from '../renderer/model.ts';
import { AT_REST } from './ball.ts';
import { type BallSkin, tilt } from './skin.ts';

/** A ball as part of a scene, with radius `r` and its centre at `at`. */
export function ballPart(skin: BallSkin, r: number, at: Vec3, rotation: Matrix = AT_REST): Part {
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
        tilt(s.normal, skin, rotation, x, y, z, Math.max(0.006, s.pixel * q), true);
        const shared = Object.assign(s, { pit: 0, fluff: 1, fine: true });
        skin.paint(shared, x, y, z);
        if (shared.pit) dim(s.colour, 1 - shared.pit);
      },
    },
  };
}
