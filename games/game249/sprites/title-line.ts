import widths from '../assets/tables/title-widths.json';
import type { DisplayWorld } from './DisplayWorld.ts';
import { getBase } from './frame-groups.ts';
import { TO_Object } from './TO_Object.ts';

const GAP = 6;
/** The left edge and the vertical middle of a letter in its cell. */
const CELL = { left: 3, middle: 23 };

/** Writes capitals in the style of the title, centred on a point. The line is at most `most` units wide. */
export function titleLine(world: DisplayWorld, text: string, x: number, y: number, most: number, depth: number): void {
  const signs = [...text].map((sign) => (sign === '!' ? 26 : sign.charCodeAt(0) - 65));
  const widthOf = (sign: number) => (widths[sign] ?? 2 * GAP) + 1;
  const whole = signs.reduce((sum, sign) => sum + widthOf(sign), 0);
  const scale = Math.min(1, most / whole);
  let left = x - (whole * scale) / 2;
  for (const sign of signs) {
    if (sign in widths)
      world.add(new TO_Object(left, y, CELL.left, CELL.middle, getBase('titleLetters') + sign, 0, depth, scale, scale));
    left += widthOf(sign) * scale;
  }
}
