import type { Random } from '../../../platform/random.ts';
import { fixNumber, Point, Vector2D } from './maths.ts';

// The table has its own units, 100 for each pixel. Its middle is at 0, and y points down.

/** Enlarges the whole table, except the radius of its pockets. */
export const SCALE = 2.3;
export const RADIUS = 1000 * SCALE;
export const POCKET_RADIUS = 2250;
export const PIXELS = 0.01;
/** Step of the grid on which the cushions' lines are placed. */
const STEP = 600 * SCALE;

/** How far a ball's middle can be from the table's middle, except in the pockets. */
export const REACH = { x: 30_000 * SCALE - RADIUS, y: 15_000 * SCALE - RADIUS };
const FOOT_SPOT = 15_000 * SCALE;
/** The cue ball must be behind this line for the break. */
export const HEAD_STRING = -FOOT_SPOT;

export interface Pocket {
  id: number;
  position: Vector2D;
  /** Where a captured ball disappears. */
  dropPosition: Vector2D;
}

export interface Cushion {
  name: string;
  p1: Vector2D;
  p2: Vector2D;
  direction: Vector2D;
  /** Points from the cushion to the playing field. */
  normal: Vector2D;
  /** Both ends of the line on which a ball's middle is when the ball touches the cushion. */
  p3: Vector2D;
  p4: Vector2D;
  /** Both ends of a second line behind the first, for balls that slip past the end of the first line. */
  p5: Vector2D;
  p6: Vector2D;
}

/** The corner where a pocket's jaw meets a cushion's nose. */
export interface Jaw {
  name: string;
  position: Vector2D;
}

const [ASIDE, ABOVE] = [POCKET_RADIUS / 2, POCKET_RADIUS / 4];

export const pocketArray: readonly Pocket[] = [-1, 1].flatMap((down, row) =>
  [-1, 0, 1].map((right, column): Pocket => {
    const at = (x: number, y: number, off: number) => new Vector2D(right * (x * STEP + ASIDE), down * (y * STEP + off));
    const corner = right !== 0;
    return {
      id: row * 3 + column,
      position: at(50, 25, corner ? ABOVE : POCKET_RADIUS),
      dropPosition: corner ? at(51, 26, ABOVE) : at(0, 25.5, POCKET_RADIUS),
    };
  }),
);

// The cushions' lines, clockwise on the screen, in steps of the grid. `jaw`: there is a jaw at the line's second end.
const SEGMENTS: readonly [name: string, x1: number, y1: number, x2: number, y2: number, jaw?: true][] = [
  ['AB', -50, -29, -46, -25, true],
  ['BC', -46, -25, -4, -25, true],
  ['CD', -4, -25, -2, -29],
  ['EF', 2, -29, 4, -25, true],
  ['FG', 4, -25, 46, -25, true],
  ['GH', 46, -25, 50, -29],
  ['IJ', 54, -25, 50, -21, true],
  ['JK', 50, -21, 50, 21, true],
  ['KL', 50, 21, 54, 25],
  ['MN', 50, 29, 46, 25, true],
  ['NO', 46, 25, 4, 25, true],
  ['OP', 4, 25, 2, 29],
  ['QR', -2, 29, -4, 25, true],
  ['RS', -4, 25, -46, 25, true],
  ['ST', -46, 25, -50, 29],
  ['UV', -54, 25, -50, 21, true],
  ['VW', -50, 21, -50, -21, true],
  ['WX', -50, -21, -54, -25],
];

export const lineArray: readonly Cushion[] = SEGMENTS.map(([name, x1, y1, x2, y2]) => {
  const p1 = new Vector2D(x1 * STEP, y1 * STEP);
  const p2 = new Vector2D(x2 * STEP, y2 * STEP);
  const direction = p2.minus(p1).normalize();
  const normal = direction.getLeftNormal();
  const [touching, behind] = [normal.times(RADIUS), normal.times(0.8 * RADIUS)];
  return {
    name,
    p1,
    p2,
    direction,
    normal,
    p3: p1.plus(touching),
    p4: p2.plus(touching),
    p5: p1.plus(behind),
    p6: p2.plus(behind),
  };
});

export const vertexArray: readonly Jaw[] = SEGMENTS.flatMap(([name, , , x, y, jaw]) =>
  jaw ? [{ name: name[1]!, position: new Vector2D(x * STEP, y * STEP) }] : [],
);

/** The rack in rows, beginning at the foot spot. Each row goes from the player's left to the player's right. */
const ROWS = [[1], [2, 15], [5, 8, 10], [4, 7, 9, 6], [14, 12, 11, 13, 3]];

/** Places of the sixteen balls at the start, by their ids. Small random gaps make each break different. */
export function setBallPositions(random: Random): Point[] {
  const rowStep = (1.732 + 0.05 + 0.05 * random()) * RADIUS;
  const aside = (1.05 + 0.05 * random()) * RADIUS;
  const places = [new Point(HEAD_STRING, 0)];
  ROWS.forEach((row, i) => {
    row.forEach((id, j) => {
      places[id] = new Point(fixNumber(FOOT_SPOT + i * rowStep), fixNumber((row.length - 1 - 2 * j) * aside));
    });
  });
  return places;
}
