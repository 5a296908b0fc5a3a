import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';

/** Place and size of the table's picture. */
export const TABLE = { x: 960, y: 580, w: 1448, h: 856 };
export const BALL = 44;
/** Place of the cue ball at the start of a game, and after it was potted. */
export const SPOT = { x: 640, y: 580 };
/** The cloth between the cushions' noses. */
export const CLOTH = { left: 350, right: 1570, top: 275, bottom: 885 };

/** Places of the racked balls: from the apex, column by column. */
export const RACK: readonly Point[] = Array.from({ length: 5 }, (_, column) =>
  Array.from({ length: column + 1 }, (_, row) => ({ x: 1210 + 44 * column, y: 580 + 22 * (2 * row - column) })),
).flat();

/** Corners of the cushions. The nose is on the inside, and the ends slant towards the pockets. */
export const CUSHIONS: readonly (readonly (readonly [x: number, y: number])[])[] = [
  [
    [320, 287],
    [350, 327],
    [350, 833],
    [320, 873],
  ],
  [
    [1600, 287],
    [1570, 327],
    [1570, 833],
    [1600, 873],
  ],
  [
    [361, 245],
    [919, 245],
    [914, 275],
    [401, 275],
  ],
  [
    [1001, 245],
    [1559, 245],
    [1519, 275],
    [1006, 275],
  ],
  [
    [361, 915],
    [919, 915],
    [914, 885],
    [401, 885],
  ],
  [
    [1001, 915],
    [1559, 915],
    [1519, 885],
    [1006, 885],
  ],
];

interface Pocket {
  /** The place where balls drop. */
  at: Point;
  /** The mark on the cloth in front of the pocket. */
  mark: Point & { angle: number };
}

export const POCKETS: readonly Pocket[] = [
  { at: { x: 321, y: 247 }, mark: { x: 371, y: 296, angle: -45 } },
  { at: { x: 960, y: 236 }, mark: { x: 960, y: 300, angle: 0 } },
  { at: { x: 1599, y: 247 }, mark: { x: 1549, y: 296, angle: 45 } },
  { at: { x: 321, y: 915 }, mark: { x: 371, y: 865, angle: -135 } },
  { at: { x: 960, y: 926 }, mark: { x: 960, y: 860, angle: 180 } },
  { at: { x: 1599, y: 915 }, mark: { x: 1549, y: 865, angle: 135 } },
];

/** Pixels between a ball and a pocket at which the ball drops. */
const REACH = 30;
/** A ball outside these lines drops into the nearest pocket, so that no ball gets lost. */
const OUTSIDE = { left: 322, right: 1598, top: 247, bottom: 913 };

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

/** Shortest distance between the point `at` and the line from `from` to `to`. */
function nearest(from: Point, to: Point, at: Point): number {
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  const long = dx * dx + dy * dy;
  const part = long === 0 ? 0 : Math.max(0, Math.min(1, ((at.x - from.x) * dx + (at.y - from.y) * dy) / long));
  return distance({ x: from.x + dx * part, y: from.y + dy * part }, at);
}

/** Returns the pocket into which a ball drops on its way, even if the ball is fast. Returns -1 if it doesn't drop. */
export function pocketOf(from: Point, to: Point): number {
  const hit = POCKETS.findIndex(({ at }) => nearest(from, to, at) <= REACH);
  if (hit >= 0) return hit;
  const { left, right, top, bottom } = OUTSIDE;
  if (to.x > left && to.x < right && to.y > top && to.y < bottom) return -1;
  const far = POCKETS.map(({ at }) => distance(at, to));
  return far.indexOf(Math.min(...far));
}

/** Whether a ball can be placed at a point. */
export const isFree = (at: Point, others: readonly Point[]): boolean =>
  others.every((other) => distance(at, other) > BALL + 1);

/** The nearest place on the cloth for a ball. */
export function onCloth({ x, y }: Point): Point {
  const r = BALL / 2 + 1;
  return {
    x: Math.max(CLOTH.left + r, Math.min(CLOTH.right - r, x)),
    y: Math.max(CLOTH.top + r, Math.min(CLOTH.bottom - r, y)),
  };
}
