// Where things lie on the board, in pixels of its picture.

export interface Point {
  x: number;
  y: number;
}
interface Rect extends Point {
  w: number;
  h: number;
}

export const BOARD = { w: 640, h: 655 };
/** The two halves of the playing area. */
export const LEFT_FIELD: Rect = { x: 17.5, y: 26, w: 286, h: 594 };
export const RIGHT_FIELD: Rect = { x: 335.5, y: 26, w: 286, h: 594 };
export const BAR: Rect = { x: 305, y: 21, w: 29, h: 600 };
export const CHIP = 52;

const COLUMN = LEFT_FIELD.w / 6;
const POINT_LENGTH = 290;
/** Between the rows nothing is hit. */
const DEAD_BAND = 45;
const STEP = 48;
/** So many checkers lie on a point without being squeezed. */
export const MAX_UNSQUEEZED = Math.floor((POINT_LENGTH - CHIP) / STEP);
const TRAY = { edge: 15, end: 20, length: 182, width: 52, step: 12 };

export const centre = ({ x, y, w, h }: Rect): Point => ({ x: x + w / 2, y: y + h / 2 });

/** Outer ends of the 24 points: the first player goes round from 0 to 23. */
export function cellsCoords(inversed: boolean): Point[] {
  const bottom = LEFT_FIELD.y + LEFT_FIELD.h;
  const top = LEFT_FIELD.y;
  const round = Array.from({ length: 24 }, (_, r): Point => {
    const column = COLUMN * (r % 6) + COLUMN / 2;
    if (r < 6) return { x: RIGHT_FIELD.x + RIGHT_FIELD.w - column, y: bottom };
    if (r < 12) return { x: LEFT_FIELD.x + LEFT_FIELD.w - column, y: bottom };
    return { x: (r < 18 ? LEFT_FIELD.x : RIGHT_FIELD.x) + column, y: top };
  });
  return inversed ? round : round.reverse();
}

export const isTopRow = (index: number, inversed: boolean): boolean => (inversed ? index > 11 : index < 12);

/** The point at a spot of the board; −1 for none. */
export function lineIndexAt(x: number, y: number, inversed: boolean): number {
  const half = [LEFT_FIELD, RIGHT_FIELD].find((f) => x >= f.x && x < f.x + f.w && y >= f.y && y < f.y + f.h);
  if (!half) return -1;
  const fromMiddle = y - (half.y + half.h / 2);
  if (Math.abs(fromMiddle) < DEAD_BAND / 2) return -1;
  const column = Math.floor((x - half.x) / COLUMN);
  const isLeft = half === LEFT_FIELD;
  const round = fromMiddle < 0 ? (isLeft ? 12 : 18) + column : (isLeft ? 11 : 5) - column;
  return inversed ? round : 23 - round;
}

/** Place of the nth of `count` checkers on a point: the first touches the edge. */
export function chipOnPoint(end: Point, isTop: boolean, n: number, count: number): Point {
  const step = count > MAX_UNSQUEEZED ? (POINT_LENGTH - CHIP) / count : STEP;
  return { x: end.x - CHIP / 2, y: isTop ? end.y + step * n - 4 : end.y - CHIP - step * n + 1 };
}

export function chipOnBar(isUpper: boolean, n: number): Point {
  const y = isUpper ? BAR.y + 100 + CHIP * n : BAR.y + BAR.h - CHIP - 100 - CHIP * n;
  return { x: BAR.x + BAR.w / 2 - CHIP / 2, y };
}

/** Where the foot of the nth checker stands in a tray. */
export function chipInTray(tray: Point, isHor: boolean, n: number): Point {
  const along = TRAY.step * n;
  return isHor
    ? { x: tray.x + TRAY.edge + TRAY.width / 2, y: tray.y + TRAY.end + TRAY.length - along }
    : { x: tray.x + TRAY.end + along, y: tray.y + TRAY.edge + TRAY.width / 2 };
}
