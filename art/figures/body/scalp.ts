import type { Vec3 } from '../../base/maths.ts';
import { Material, type MaterialId } from '../render/materials.ts';
import { Join } from '../render/model.ts';
import type { Part } from '../render/part.ts';

// Hair uses the coordinates of the head: x to its left, y up, z to the front. The skull has a radius of about 14 units.

/** Starts a group for hair. u, v and w are the position on the head, from which `dyes.ts` makes fine strands. */
export const strands = (h: Part, material: MaterialId = Material.hair) => h.group(material, (x, y, z) => [x, y, z]);

/** Short hair: a cap around the skull down to the neck, with the face and the ears cut out. */
export function cropped(h: Part, thick: number, line: number): void {
  strands(h);
  h.oval([0, 3.2, -1.2], [14.3 + thick, 14 + thick, 14.8 + thick]);
  h.oval([0, -5.2, 0.6], [11.6 + thick * 0.6, 9.8, 11.8 + thick * 0.6], 6);
  h.oval([0, line - 4, 15], [12.4, 15.6, 13], 1.4, Join.cut);
  for (const k of [-1, 1]) h.oval([k * 15.5, -4.5, 2], [6, 8.6, 5.8], 1.2, Join.cut);
  h.trim([0, -5, 2], [0, -0.8, 0.6], 1.5);
}

/** Hair that is swept to both sides from a parting. Pony tails and buns are added to it. */
export function parted(h: Part): void {
  cropped(h, 1.3, 0.2);
  strands(h);
  for (const k of [-1, 1])
    h.chain(
      [
        [k * -2, 15.6, 8.5],
        [k * 7, 13.2, 10.5],
        [k * 12.8, 5.5, 7.4],
        [k * 13.8, -1.5, 4.6],
      ],
      [2, 2.8, 2.3, 0.7],
      1.5,
    );
}

/** A high strip of hair from the forehead to the neck. */
export function comb(h: Part, height: number, tip: number): void {
  cropped(h, 0.35, 0.4);
  strands(h);
  for (let i = 0; i < 9; i++) {
    const angle = -0.62 + i * 0.33;
    const along = (r: number): Vec3 => [0, 3 + Math.cos(angle) * r, -1 - Math.sin(angle) * r];
    h.cone(along(12), along(height - Math.abs(i - 3) * 0.55), 3.9, tip, 2.6);
  }
}
