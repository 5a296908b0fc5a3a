import { bare } from '../../body/anatomy.ts';
import { Material } from '../../render/materials.ts';
import { eyeball } from '../eyeball.ts';
import type { Skull } from './skull.ts';

export interface Eyes {
  /** Positions of the eyes on the face, with their radii. */
  at: readonly (readonly [x: number, y: number, r: number])[];
  /** How far the lids are closed, 0 to 1, and their slant in degrees: positive looks angry, negative sleepy or sad. */
  lid?: number;
  slant?: number;
  /** Thickness of the brows. 0 or left out: no brows. */
  brow?: number;
  /** Direction of the eyes: 1 looks to the corner of the eye. */
  look?: readonly [x: number, y: number];
  /** For eyes on stalks: how far they stand out from the face. */
  out?: number;
}

export function eyes(skull: Skull, o: Eyes): void {
  const { lid = 0.2, slant = 8, brow = 0, look = [0.16, 0], out = 0 } = o;
  for (const [x, y, r] of o.at) {
    const side = Math.sign(x) || 1;
    const ball = skull.on(x, y, out - r * 0.3);
    if (out > r) {
      ball.model.group(Material.skin, bare);
      skull.part.cone([x * 0.8, y - r, skull.front(x, y) - 3], [x, y, skull.front(x, y) + out - r], r * 0.55, r * 0.6);
    }
    const tilt = x ? slant * side : slant * 0.3;
    eyeball(ball, { r, look, lid, slant: tilt });
    if (!brow) continue;
    const high = r * 1.22;
    const over = ball.turnZ(tilt * 1.3);
    ball.model.group(Material.brow);
    over.chain(
      [
        [-r * 0.95, high - r * 0.12, r * 0.55],
        [0, high + r * 0.16, r * 0.75],
        [r * 0.95, high - r * 0.12, r * 0.55],
      ],
      [brow * 0.75, brow, brow * 0.75],
      0.4,
    );
  }
}
