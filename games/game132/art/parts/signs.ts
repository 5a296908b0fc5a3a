import { cut, grow, newPath, type Path, polygon, roundRect, union } from '../../../../art/ui/index.ts';

// Signs of this game's own buttons, in a box of 100 around the origin.

/** Rubbish bin: throws all progress away. */
export function bin(): Path {
  const body = grow(
    polygon([
      [-20, -10],
      [20, -10],
      [16, 32],
      [-16, 32],
    ]),
    6,
  );
  const slots = [-9, 0, 9].map((x) => roundRect(x - 2.2, -1, 4.4, 26, 2.2));
  return union(cut(body, ...slots), roundRect(-33, -30, 66, 11, 5), roundRect(-11, -40, 22, 14, 5));
}

/** A flag in the wind. */
export function flag(): Path {
  const cloth = newPath('M-22 -32 C-8 -42 6 -22 32 -32 L32 6 C6 16 -8 -4 -22 6 Z');
  return union(roundRect(-36, -40, 10, 82, 5), grow(cloth, 3));
}
