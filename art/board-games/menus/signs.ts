import {
  arc,
  circle,
  cut,
  grow,
  ICONS,
  moved,
  newPath,
  type Path,
  polygon,
  roundRect,
  stroke,
  union,
} from '../../ui/index.ts';

// Icons for buttons. Each fits into a box of 100 × 100 units around the origin.

export const person = (): Path =>
  union(circle(0, -24, 21), cut(roundRect(-38, 4, 76, 80, 34), roundRect(-50, 44, 100, 60, 0)));

export const twoPersons = (): Path => union(moved(person(), -43, 0), moved(person(), 43, 0));

const bulb = (): Path =>
  union(
    circle(0, -12, 23),
    grow(
      polygon([
        [-9, 0],
        [9, 0],
        [8, 14],
        [-8, 14],
      ]),
      3,
    ),
    roundRect(-11, 21, 22, 7, 3.5),
    roundRect(-8, 31, 16, 7, 3.5),
  );

/** A light bulb, for hints that show where to move. */
export const hints = (): Path => moved(bulb(), 0, 3, 1.3);

/** The light bulb, crossed out. */
export const noHints = (): Path => {
  const bar = (width: number) => stroke(newPath('M-40 -38 L40 42'), width);
  return union(cut(hints(), bar(25)), bar(11));
};

/** A triangle that points left or right. */
export const pointer = (side: -1 | 1): Path => moved(ICONS.play(), 0, 0, 1, side < 0 ? Math.PI : 0);

/** A curved arrow that points back. */
export const undo = (): Path => {
  const shaft = stroke(arc(2, 8, 25, -125, 70), 16, 'butt');
  const head = grow(
    polygon([
      [-40, -14],
      [-8, -38],
      [-8, 10],
    ]),
    4,
  );
  return union(shaft, head);
};

/** An arrow that points into a box (save) or out of it (load). */
export const store = (goesIn: boolean): Path => {
  const arrow = union(
    roundRect(-7, -36, 14, 34, 3),
    grow(
      polygon([
        [-16, -6],
        [16, -6],
        [0, 12],
      ]),
      4,
    ),
  );
  const open = cut(roundRect(-38, -4, 76, 42, 9), roundRect(-23, -20, 46, 42, 5));
  return union(open, goesIn ? arrow : moved(arrow, 0, -24, 1, Math.PI));
};
