import type { Pictures } from '../../../kits/canvas-studio/pictures.ts';
import type { PictureName } from '../assets.ts';

/** Pixels from one digit to the next, for each sheet of digits. */
const ADVANCE = { numbersBlue: 41, numbersGreen: 41, numbersRed: 41, numbersLevel: 20 } as const;
type DigitSheet = keyof typeof ADVANCE;

const SLASH = 10;

/** Writes a number with its upper left corner at (x, y). Returns the x at which it ends. */
export function writeFrom(
  pictures: Pictures<PictureName>,
  sheet: DigitSheet,
  text: number | string,
  x: number,
  y: number,
  scale = 1,
): number {
  const advance = ADVANCE[sheet] * scale;
  const signs = [...String(text)];
  for (const [i, sign] of signs.entries())
    pictures.glyph(sheet, sign === '/' ? SLASH : Number(sign), x + i * advance, y, scale);
  return x + signs.length * advance;
}

/** Writes a number with its middle at x. */
export function writeCentred(
  pictures: Pictures<PictureName>,
  sheet: DigitSheet,
  text: number | string,
  x: number,
  y: number,
  scale = 1,
): void {
  writeFrom(pictures, sheet, text, x - (String(text).length / 2) * ADVANCE[sheet] * scale, y, scale);
}
