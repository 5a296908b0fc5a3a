import { short } from '../hair.ts';
import { Material } from '../render/materials.ts';
import { Join } from '../render/model.ts';
import type { Part } from '../render/part.ts';
import type { Who } from '../who.ts';
import { strands } from './scalp.ts';

/** Hair, hat, headband, beard and moustache. */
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

/** A mass of hair around the jaw. The face and the mouth are cut out of it. */
function beard(h: Part, size: number): void {
  strands(h);
  h.wool([0, -7.2, 2.2], [13.6 + size * 0.3, 10.4 + size * 1.6, 13.4], 0.45, 0.75);
  h.wool([0, -13 - size * 1.8, 7.5], [7.4 + size, 4.6 + size * 2, 6.6], 0.45, 0.75, 6);
  h.oval([0, 2.2, 15.5], [10.8, 8.6, 10], 1.6, Join.cut);
  h.oval([0, -9.4, 17], [6.6, 3.2, 8], 1, Join.cut);
  h.trim([0, 0, 0], [0, 1, 0], 2);
}
