import { rgba } from '../../../art/base/colour.ts';
import { type Draw, data, grid, type Recipe } from '../../../art/recipe.ts';
import { boundsOf, digitFrames, drawing, glyphs, MESSAGE, moved } from '../../../art/ui/index.ts';

// Bitmap fonts. Each is a picture with one cell per character, and a table of their sizes for the game.

const DIGITS = '0123456789';

/** Digits of the scores on the ice. The game shows them at 30 % opacity. */
const painted = { w: 80, h: 96, characters: DIGITS };

const onIce = (sign: string): Draw =>
  drawing(painted.w, painted.h, (paper) => {
    const [shape] = glyphs(sign, { size: 116, font: 'Lilita One' }).shapes;
    const [left, top, right, bottom] = boundsOf([shape!]);
    const digit = moved(shape!, painted.w / 2 - (left + right) / 2, painted.h / 2 - (top + bottom) / 2);
    const context = paper.at();
    context.filter = `blur(${2.5 * paper.k}px)`;
    context.fillStyle = rgba('#9fd4ff', 0.9);
    context.fill(digit);
    context.filter = 'none';
    context.fillStyle = '#ffffff';
    context.fill(digit);
  });

/** Digits for the result of a match, in gold. */
const golden = { w: 84, h: 112, characters: `${DIGITS}:`, widths: { ':': 48 } };
const { face, body } = MESSAGE.win;

export default [
  grid({
    file: 'images/goalcount.png',
    w: painted.w,
    h: painted.h,
    columns: 5,
    colours: 64,
    frames: [...DIGITS].map(onIce),
  }),
  data('tables/goalcount.json', () => JSON.stringify(painted)),
  grid({
    file: 'images/finalscore.webp',
    quality: 88,
    w: golden.w,
    h: golden.h,
    columns: 6,
    frames: digitFrames(golden.w, golden.h, { signs: golden.characters, face, body }),
  }),
  data('tables/finalscore.json', () => JSON.stringify(golden)),
] satisfies Recipe[];
