import type { Vec3 } from '../../base/maths.ts';
import { short } from '../hair.ts';
import { Material, type MaterialId } from '../render/materials.ts';
import { Join } from '../render/model.ts';
import type { Part } from '../render/part.ts';
import type { Who } from '../who.ts';

// Hair is built on the head's own frame: x to its left, y up, z to the face. The skull is about 14 in radius.

/** u, v, w are the place on the head, from which `paint.ts` makes fine strands. */
export const strands = (h: Part, material: MaterialId = Material.hair) => h.group(material, (x, y, z) => [x, y, z]);

/** A cap around the skull down to the nape, then the face and the ears cut free. */
export function cropped(h: Part, thick: number, line: number): void {
  strands(h);
  h.oval([0, 3.2, -1.2], [14.3 + thick, 14 + thick, 14.8 + thick]);
  h.oval([0, -5.2, 0.6], [11.6 + thick * 0.6, 9.8, 11.8 + thick * 0.6], 6);
  h.oval([0, line - 4, 15], [12.4, 15.6, 13], 1.4, Join.cut);
  for (const k of [-1, 1]) h.oval([k * 15.5, -4.5, 2], [6, 8.6, 5.8], 1.2, Join.cut);
  h.trim([0, -5, 2], [0, -0.8, 0.6], 1.5);
}

/** Swept to both sides from a parting: under a pony tail and buns. */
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

/** A comb of hair from the brow to the nape. */
export function comb(h: Part, height: number, tip: number): void {
  cropped(h, 0.35, 0.4);
  strands(h);
  for (let i = 0; i < 9; i++) {
    const angle = -0.62 + i * 0.33;
    const along = (r: number): Vec3 => [0, 3 + Math.cos(angle) * r, -1 - Math.sin(angle) * r];
    h.cone(along(12), along(height - Math.abs(i - 3) * 0.55), 3.9, tip, 2.6);
  }
}

export function hair(h: Part, who: Who): void {
  const { style = short, hat } = who;
  style(h);
  hat?.(h);
  if (who.headband) {
    const band = h.at(0, 8.6, -1).turnX(-11);
    band.group(Material.band);
    band.ring([0, 0, 0], 13.6, 14, 1.4);
    band.ring([0, 1.7, 0], 12.9, 13.2, 1.4, 1.4);
  }
  if (who.beard) beard(h, who.beard);
  if (who.moustache) {
    strands(h);
    for (const k of [-1, 1])
      h.chain(
        [
          [k * 0.9, -6.7, 14.8],
          [k * 4.4, -7.2, 14],
          [k * 8.6, who.moustache - 9, 11.4],
        ],
        [1.7, 2.2, 0.6],
        0.8,
      );
  }
}

/** A bib of hair with the face and the mouth cut out again. */
function beard(h: Part, size: number): void {
  strands(h);
  h.wool([0, -7.2, 2.2], [13.6 + size * 0.3, 10.4 + size * 1.6, 13.4], 0.45, 0.75);
  h.wool([0, -13 - size * 1.8, 7.5], [7.4 + size, 4.6 + size * 2, 6.6], 0.45, 0.75, 6);
  h.oval([0, 2.2, 15.5], [10.8, 8.6, 10], 1.6, Join.cut);
  h.oval([0, -9.4, 17], [6.6, 3.2, 8], 1, Join.cut);
  h.trim([0, 0, 0], [0, 1, 0], 2);
}
