import type { PictureSource } from '../../../../kits/first-studio/levels/compiler/index.ts';

/** Frames of a movement that ends where it began. */
export const swing = <T>(count: number, draw: (wave: number, part: number) => T): T[] =>
  Array.from({ length: count }, (_, i) => draw(Math.sin((i * 2 * Math.PI) / count), i / count));

/** Frames of a movement from 0 to 1. */
export const steps = <T>(count: number, draw: (part: number) => T): T[] =>
  Array.from({ length: count }, (_, i) => draw(count > 1 ? i / (count - 1) : 1));

export const smooth = (part: number) => part * part * (3 - 2 * part);

/**
 * Puts the picture's pivot at x and y, and turns the picture around it. The pivot is measured from the picture's
 * middle.
 */
export function hung(
  image: string,
  [pivotX, pivotY]: readonly [number, number],
  [x, y]: readonly [number, number],
  angle = 0,
): PictureSource {
  const turn = (angle * Math.PI) / 180;
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
  return { image, x: x - cos * pivotX + sin * pivotY, y: y - sin * pivotX - cos * pivotY, angle };
}
