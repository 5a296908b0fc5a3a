import type { Pictures } from '../../../kits/canvas-studio/pictures.ts';
import type { PictureName } from '../assets.ts';
import type { Wind } from '../rules/shot.ts';

/** Number of the largest wind arrow. */
const STRONGEST = 5;

/** Draws the panel with the direction and strength of the wind. */
export function renderWind(
  pictures: Pictures<PictureName>,
  { windDir, windPower }: Wind,
  x: number,
  y: number,
  scale: number,
): void {
  const isBack = windDir > Math.PI / 2;
  const strength = Math.min(Math.round(1.66 * windPower), STRONGEST);
  pictures.centred('windPanel', x, y, scale);
  const arrow = `windArrow${isBack ? 1 : 0}${strength}` as PictureName;
  pictures.turned(arrow, x - 4 * scale, y + 4 * scale, windDir, scale);
  // The strength is written in tenths, because the decimal point is part of the panel.
  const digits = [...String(Math.round(10 * windPower)).padStart(2, '0')];
  for (const [i, digit] of digits.entries())
    pictures.glyph('numbersBlue', Number(digit), x + (63 * i - 65) * scale, y + 34 * scale, scale);
}
