// The goalkeeper's dives. Each is a table of phases. They are sorted by their reach.

// Numbers of the goalkeeper's pictures, in the order of `POSES` in `goalkeeper.ts`.
export const KEEPER_BASE = 0;
const TWhecht1 = 1;
const TWhecht2 = 2;
const TWhecht3 = 3;
const TWhecht4 = 4;
const TWhecht5 = 5;
const TWhecht6 = 6;
export const STANDS_1 = 7;
export const STANDS_2 = 8;
export const STANDS_3 = 9;
export const STANDS_GLAD = 10;
export const STANDS_BEATEN = 11;
export const KEEPER_SAVED = 12;
export const KEEPER_BEATEN = 13;

/** One phase of a dive. `x`, `y` and `tilt` (in degrees) are changes per update. `x` and `tilt` go towards the ball. */
export interface Phase {
  frame: number;
  updates: number;
  y: number;
  x: number;
  xScale: number;
  yScale: number;
  tilt: number;
  /** The goalkeeper never sinks below this height. */
  lowest: number;
}

type Row = [frame: number, updates: number, y: number, x: number, xScale: number, yScale: number];

const upright = (rows: readonly Row[]): Phase[] =>
  rows.map(([frame, updates, y, x, xScale, yScale]) => ({ frame, updates, y, x, xScale, yScale, tilt: 0, lowest: 0 }));

/** Lands on the feet, bends the knees and straightens up. */
const landing = (first: number, then: number): Row[] => [
  [KEEPER_BASE, 1, first, 0, 1, 0.86],
  [KEEPER_BASE, 1, then, 0, 1, 0.94],
  [KEEPER_BASE, 2, then, 0, 0.95, 1],
  [STANDS_3, 2, then, 0, 2, 1.9],
  [STANDS_3, 2, then, 0, 2, 2],
];
const standingUp = (then: number): Row[] => [
  [STANDS_2, 2, then, 0, 2, 1.9],
  [STANDS_2, 2, 0, 0, 2, 2],
  [STANDS_1, 3, 0, 0, 1, 0.95],
  [STANDS_1, 3, 0, 0, 1, 1],
];

/** Jumps straight up. */
const sprung0h = upright([
  [KEEPER_BASE, 2, 0, 0, 1, 1],
  [TWhecht1, 2, 0, 0, 2, 2],
  [TWhecht2, 6, -0.35, 0, 2, 2],
  [TWhecht3, 15, -0.28, 0, 2, 2],
  [TWhecht2, 6, -0.15, 0, 2, 2],
  ...landing(-0.1, -0.05),
  ...standingUp(0),
]);

/** A low hop to the side. */
const sprung1r = upright([
  [TWhecht1, 2, 0, 0, 2, 2],
  [TWhecht1, 6, -0.18, 0.02, 2, 2],
  [TWhecht2, 12, -0.14, 0.015, 2, 2],
  [TWhecht1, 6, -0.07, 0.015, 2, 2],
  ...landing(-0.05, -0.03),
  ...standingUp(-0.03),
]);

/** A higher and longer hop to the side. */
const high = (first: number, then: number): Phase[] =>
  upright([
    [TWhecht1, 2, 0, 0, 2, 2],
    [TWhecht2, 6, -0.35, first, 2, 2],
    [TWhecht3, 12, -0.28, then, 2, 2],
    [TWhecht2, 6, -0.15, then, 2, 2],
    ...landing(-0.1, -0.05),
    ...standingUp(-0.05),
  ]);
const sprung1rh = high(0.02, 0.015);
const sprung1rhPlus = high(0.03, 0.025);

/** Crouches in the middle. */
const crouch = upright([
  [KEEPER_BASE, 14, 0, 0, 1, 1],
  [STANDS_3, 4, 0, 0, 2, 2],
  [STANDS_1, 4, 0, 0, 1, 1],
]);

/** A real dive. The body tilts to the side for `turn` updates, and then lands on the grass. */
function diving(up: number, side: number, turn: number): Phase[] {
  const flat = { xScale: 2, yScale: 2, lowest: 0 };
  const inAir = 65;
  const tilt = inAir / turn;
  // Half the width of the goalkeeper's body. It keeps the body from sinking into the grass.
  const down = -0.9;
  return [
    { ...flat, frame: TWhecht1, updates: 2, y: 0, x: side / 2, tilt: 0 },
    { ...flat, frame: TWhecht2, updates: 3, y: up, x: side, tilt },
    { ...flat, frame: TWhecht3, updates: turn - 3, y: up * 0.8, x: side, tilt },
    { ...flat, frame: TWhecht4, updates: 5, y: -0.02, x: side * 0.3, tilt: (92 - inAir) / 5, lowest: down },
    { ...flat, frame: TWhecht5, updates: 8, y: -0.01, x: 0, tilt: 0, lowest: down },
    { ...flat, frame: TWhecht6, updates: 20, y: -0.01, x: 0, tilt: 0, lowest: down },
  ];
}

/** The order matters: if the goalkeeper misjudges the reach, a neighbour in this list is used. */
export const DIVES: readonly (readonly Phase[])[] = [
  crouch,
  sprung0h,
  sprung1r,
  sprung1rh,
  diving(-0.22, 0.02, 13),
  sprung1rhPlus,
  diving(-0.12, 0.035, 12),
  diving(-0.38, 0.041, 16),
];
