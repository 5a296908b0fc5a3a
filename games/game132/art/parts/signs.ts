import { grow, newPath, type Path, roundRect, union } from '../../../../art/ui/index.ts';

// Signs that only this game's buttons have, in a square of 100 units around the origin.

/** A flag in the wind. */
export function flag(): Path {
  const cloth = newPath('M-22 -32 C-8 -42 6 -22 32 -32 L32 6 C6 16 -8 -4 -22 6 Z');
  return union(roundRect(-36, -40, 10, 82, 5), grow(cloth, 3));
}
