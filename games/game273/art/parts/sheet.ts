import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { type DataRecipe, data } from '../../../../art/recipe.ts';

const COLUMNS = 6;
/** Keeps neighbours apart when pictures are scaled. */
const GAP = 2;
const QUALITY = 90;

/**
 * Frames of one size as a WebP with its table. 24 balls in all colours would have ten shades each in a palette, and weigh
 * five times as much without one.
 */
export function sheet(name: string, object: string, w: number, h: number, draws: (() => Canvas)[]): DataRecipe[] {
  const place = (i: number) => [(i % COLUMNS) * (w + GAP), Math.floor(i / COLUMNS) * (h + GAP)] as const;
  return [
    data(`images/${name}.webp`, () => {
      const [canvas, context] = newCanvas(COLUMNS * (w + GAP), Math.ceil(draws.length / COLUMNS) * (h + GAP));
      for (const [i, draw] of draws.entries()) context.drawImage(draw(), ...place(i));
      return canvas.toBuffer('image/webp', QUALITY);
    }),
    data(`tables/${name}.json`, () => {
      const rows = draws.map((_, i) => [`${object}/${String(i).padStart(2, '0')}`, [...place(i), w, h]] as const);
      return `${JSON.stringify(Object.fromEntries(rows))}\n`;
    }),
  ];
}
