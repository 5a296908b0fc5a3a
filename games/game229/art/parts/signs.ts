import { cut, grow, type Path, polygon, polyline, stroke } from '../../../../art/ui/index.ts';

// Signs that only this game's buttons have, in a square of 100 units around the origin.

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
