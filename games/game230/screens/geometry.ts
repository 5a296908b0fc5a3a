// Positions on the board, in game units from the top left corner of its picture.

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
export const leftFieldRect: Rect = { x: 17.5, y: 26, w: 286, h: 594 };
export const rightFieldRect: Rect = { x: 335.5, y: 26, w: 286, h: 594 };
export const barRect: Rect = { x: 305, y: 21, w: 29, h: 600 };
export const CHIP = 52;
/** Centre of a checker in its picture, which also contains a shadow. */
export const CHIP_MIDDLE: Point = { x: 25.2, y: 25 };

const cellWidth = leftFieldRect.w / 6;
const POINT_LENGTH = 290;
/** Height of the strip between the two rows of points, where presses hit nothing. */
const centerHeight = 45;
const lineChessGapY = 48;
/** Most checkers that lie on a point at the normal distance. More of them lie closer together. */
export const maxNumNoCompress = Math.floor((POINT_LENGTH - CHIP) / lineChessGapY);
/** The areas for checkers in an upright tray, and in a horizontal one. */
const vertBarRect: Rect = { x: 15, y: 20, w: 52, h: 182 };
const horBarRect: Rect = { x: 20, y: 15, w: 182, h: 52 };
const bersChipsHeight = 12;

export const centre = ({ x, y, w, h }: Rect): Point => ({ x: x + w / 2, y: y + h / 2 });

/** Outer ends of the 24 points. Player 1 moves from point 0 to point 23. */
export function cellsCoords(inversed: boolean): Point[] {
  const bottom = leftFieldRect.y + leftFieldRect.h;
  const top = leftFieldRect.y;
  const round = Array.from({ length: 24 }, (_, r): Point => {
    const column = cellWidth * (r % 6) + cellWidth / 2;
    if (r < 6) return { x: rightFieldRect.x + rightFieldRect.w - column, y: bottom };
    if (r < 12) return { x: leftFieldRect.x + leftFieldRect.w - column, y: bottom };
    return { x: (r < 18 ? leftFieldRect.x : rightFieldRect.x) + column, y: top };
  });
  return inversed ? round : round.reverse();
}

export const isTopRow = (index: number, inversed: boolean): boolean => (inversed ? index > 11 : index < 12);

/** Index of the point at this position of the board, or −1. */
export function lineIndexAt(x: number, y: number, inversed: boolean): number {
  const half = [leftFieldRect, rightFieldRect].find((f) => x >= f.x && x < f.x + f.w && y >= f.y && y < f.y + f.h);
  if (!half) return -1;
  const fromMiddle = y - (half.y + half.h / 2);
  if (Math.abs(fromMiddle) < centerHeight / 2) return -1;
  const column = Math.floor((x - half.x) / cellWidth);
  const isLeft = half === leftFieldRect;
  const round = fromMiddle < 0 ? (isLeft ? 12 : 18) + column : (isLeft ? 11 : 5) - column;
  return inversed ? round : 23 - round;
}

/** Position of checker n of `count` on a point. Checker 0 touches the edge of the board. */
export function chipOnPoint(end: Point, isTop: boolean, n: number, count: number): Point {
  const step = count > maxNumNoCompress ? (POINT_LENGTH - CHIP) / count : lineChessGapY;
  return { x: end.x - CHIP / 2, y: isTop ? end.y + step * n - 4 : end.y - CHIP - step * n + 1 };
}

export function chipOnBar(isUpper: boolean, n: number): Point {
  const y = isUpper ? barRect.y + 100 + CHIP * n : barRect.y + barRect.h - CHIP - 100 - CHIP * n;
  return { x: barRect.x + barRect.w / 2 - CHIP / 2, y };
}

/** Position of checker n in a tray: the middle of its bottom edge. On a wide screen (`isHor`) the trays are upright. */
export function chipInTray(tray: Point, isHor: boolean, n: number): Point {
  const along = bersChipsHeight * n;
  const { x, y, w, h } = isHor ? vertBarRect : horBarRect;
  return isHor
    ? { x: tray.x + x + w / 2, y: tray.y + y + h - along }
    : { x: tray.x + x + along, y: tray.y + y + h / 2 };
}
