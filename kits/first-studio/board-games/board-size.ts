import type { View } from '../../../platform/fit.ts';

const TALL = 1.4;
const TALL_WIDTH = 640;
const LEAST_HEIGHT = 650;

/** Returns the screen's size in game units, and the number of page pixels per unit. */
export function boardSize(
  width: number,
  height: number,
  leastWidth: number,
): { sWidth: number; sHeight: number; scale: number } {
  if (height / width > TALL) {
    const sHeight = Math.round((TALL_WIDTH * height) / width);
    return { sWidth: TALL_WIDTH, sHeight, scale: height / sHeight };
  }
  const shape = width / height;
  const exact = LEAST_HEIGHT * shape > leastWidth ? LEAST_HEIGHT : leastWidth / shape;
  const sWidth = Math.round(exact * shape);
  return { sWidth, sHeight: Math.round(exact), scale: width / sWidth };
}

/** `leastWidth` is the width in units that board and panels need side by side, on screens that aren't tall. */
export const boardFit =
  (leastWidth: number) =>
  (width: number, height: number): View => {
    const { sWidth, sHeight, scale } = boardSize(width, height, leastWidth);
    return { scale, left: 0, top: 0, seen: { x: 0, y: 0, w: sWidth, h: sHeight } };
  };
