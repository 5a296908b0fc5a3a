import { ICONS } from '../../../../art/ui/index.ts';
import { circle, cut, moved, newPath, type Path, roundRect, together, union } from '../../../../art/ui/path.ts';

// Icons of this game's buttons, each in a box of 100 x 100 units.

export const rightSign = (): Path => moved(ICONS.play(), -2, 0, 0.92);
export const leftSign = (): Path => moved(ICONS.play(), 2, 0, 0.92, Math.PI);

/** A chequered flag, for the button that opens the level selection. */
export function flagSign(): Path {
  const holes = [0, 1, 2, 3].flatMap((i) =>
    [0, 1, 2].filter((j) => (i + j) % 2).map((j) => roundRect(-18 + i * 14, -32 + j * 14, 14, 14, 0)),
  );
  return union(roundRect(-36, -40, 11, 82, 5), cut(roundRect(-25, -39, 70, 56, 5), together(holes)));
}

/** A car from the side, for the button that opens the garage. */
export function carSign(): Path {
  const body = newPath('M-48 12 L-44 -6 L-24 -9 L-10 -28 L20 -28 L35 -8 L46 -4 L48 14 L44 18 L-44 18 Z');
  const windows = together([newPath('M-14 -9 L-5 -20 L2 -20 L2 -9 Z'), newPath('M9 -20 L17 -20 L25 -9 L9 -9 Z')]);
  const wheels = [-26, 27].map((x) => circle(x, 18, 13));
  const gaps = [-26, 27].map((x) => circle(x, 18, 17));
  return union(cut(body, together([windows, ...gaps])), together(wheels));
}
