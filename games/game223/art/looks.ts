import { atlas, type Recipe } from '../../../art/recipe.ts';
import { drawing, enlarged, type Paper, slant, word } from '../../../art/ui/index.ts';
import { inMiddle } from '../../../art/ui/race/middle.ts';
import { swatch } from '../../../art/ui/race/swatch.ts';
import { TRUCKS } from '../../../art/world/vehicles/side/trucks/index.ts';

const NAME = {
  warp: slant(0.1),
  face: ['#FFFBD0', '#FFD23F', '#F78F1E'],
  body: ['#B4300F', '#6E1A12'] as const,
  depth: [0, 3] as const,
  keyWidth: 0,
  inkWidth: 3,
  edge: 3,
};

/** A truck's name, with one word on each line. */
const logo = (name: string) =>
  drawing(174, 74, (paper: Paper) => {
    const words = name.toUpperCase().split(' ');
    if (words.length === 1) {
      const size = Math.min(36, 205 / name.length);
      word(paper, words[0]!, 87, 37 + 0.36 * size, { ...NAME, size });
      return;
    }
    for (const [i, text] of words.entries())
      word(paper, text, 80 + 14 * i, 32 + 31 * i, { ...NAME, size: Math.min(34, 230 / text.length) });
  });

export default [
  atlas({
    file: 'images/colours.webp',
    quality: 74,
    trim: false,
    frames: Object.fromEntries(
      TRUCKS.flatMap((truck) => truck.paints).map((paint, i) => [
        `swatch${i}`,
        { w: 67, h: 69, draw: inMiddle(67, 69, enlarged(swatch(paint))) },
      ]),
    ),
  }),
  atlas({
    file: 'images/carLogos.webp',
    quality: 88,
    trim: false,
    frames: Object.fromEntries(
      TRUCKS.map(({ name }, i) => [`logo${i}`, { w: 174, h: 74, draw: enlarged(logo(name)) }]),
    ),
  }),
] satisfies Recipe[];
