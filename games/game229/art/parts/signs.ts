import { cut, grow, type Path, polygon, polyline, roundRect, stroke, union } from '../../../../art/ui/index.ts';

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

/** A folded map. */
export function map(): Path {
  const sheet = grow(
    polygon([
      [-34, -22],
      [-12, -32],
      [12, -22],
      [34, -32],
      [34, 20],
      [12, 30],
      [-12, 20],
      [-34, 30],
    ]),
    5,
  );
  return cut(
    sheet,
    stroke(
      polyline([
        [-12, -28],
        [-12, 18],
      ]),
      5,
    ),
    stroke(
      polyline([
        [12, -18],
        [12, 26],
      ]),
      5,
    ),
  );
}
