import type { Face } from '../base/fonts.ts';
import type { Draw } from '../recipe.ts';
import { type LetterLook, letters } from './letter.ts';
import { drawing } from './paper.ts';
import { boundsOf, moved, type Path } from './path.ts';
import { glyphs } from './text.ts';

// Digits for scoreboards. Each has its own cell and is centred there, so that a number doesn't move when it changes.

/** The shape of one character, centred at the origin. Commas and full stops stay on the baseline. */
function centred(sign: string, size: number, font: Face, tall: number): Path {
  const [shape] = glyphs(sign, { size, font }).shapes;
  const [left, , right] = boundsOf([shape]);
  return moved(shape, -(left + right) / 2, size * 0.355 * tall, 1, 0, tall);
}

const SIGNS = '0123456789';

/** Width of the widest character, as a share of the font size. */
const widest = (signs: string, font: Face) =>
  Math.max(
    ...glyphs(signs, { size: 1, font }).shapes.map((shape) => {
      const [left, , right] = shape.getBounds();
      return right - left;
    }),
  );

/**
 * Golden digits for counters. Each character has a frame of w × h pixels, and all are as large as the widest one
 * allows. `tall` stretches them upwards.
 */
export function digitFrames(
  w: number,
  h: number,
  look: LetterLook & { signs?: string; size?: number; font?: Face; tall?: number } = {},
): Draw[] {
  const { signs = SIGNS, font = 'Lilita One', tall = 1 } = look;
  const { size = Math.min((h - 2) / (0.71 * tall + 0.21), (w - 2) / (widest(signs, font) + 0.12)) } = look;
  const u = size / 50;
  return [...signs].map((sign) =>
    drawing(w, h, (paper) => {
      if (sign === ' ') return;
      letters(paper, [centred(sign, size, font, tall)], w / 2, h / 2 - 1.2 * u, {
        face: ['#FFFBD6', '#FFCE3A', '#F78F1E'],
        body: ['#B4500F', '#7A2E10'],
        depth: [0, 3 * u],
        inkWidth: 2.8 * u,
        edge: 3.6 * u,
        shadow: 0,
        ...look,
      });
    }),
  );
}
