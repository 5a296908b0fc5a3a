/*
 * Keeps the balloon layouts as compact polar tuples, turns them into objects once at load, and
 * works out which balloon an arrow bursts. `balloonsOf` supplies a level's coloured balloons, and
 * `pops` tests a hit against one of them. `pops` gets the position from `balloonPlace`, so the
 * rotation of the board counts in the hit test too.
 */
import { hitTargetRadius, type Point } from './shot.ts';

/** Place of a balloon: angle from the left, distance from the board's middle in pixels of the close view, and scale. */
export interface BalloonPlace {
  /**
   * In radians. The board's turn is added to it, and 1.57 gives a point with x near 0 and negative
   * y.
   */
  rot: number;
  /**
   * With 0 the balloon stays in the middle, however far the board has turned.
   */
  hyp: number;
  scale: number;
}

export interface Balloon extends BalloonPlace {
  /** From 0 to 6. */
  colour: number;
}

export const BALLOON_COLOURS = 7;
/**
 * Radius at scale 1, in the same pixels as `hyp`. A balloon of scale 0.6 is hit within 28.3 * 0.6
 * = 16.98 pixels.
 */
const RADIUS = 28.3;

type Place = readonly [rot: number, hyp: number, scale: number];
/**
 * Levels refer to these layouts by index, so a new one belongs at the end. The order inside a
 * layout decides the colours.
 */
const LAYOUTS: readonly (readonly Place[])[] = [
  [
    [2.36, 87.68, 1],
    [0.79, 87.68, 1],
    [-0.79, 87.68, 1],
    [-2.36, 87.68, 1],
    [3.14, 86, 1],
    [1.57, 86, 1],
    [-1.57, 86, 1],
    [0, 86, 1],
    [0, 0, 1],
  ],
  [
    [3.14, 80, 0.8],
    [1.57, 80, 0.8],
    [-1.57, 80, 0.8],
    [0, 80, 0.8],
    [0, 0, 1.18],
  ],
  [
    [3.05, 97.42, 0.6],
    [-2.67, 66.19, 0.7],
    [0.11, 84.48, 1],
    [-0.79, 42.43, 0.9],
    [2.65, 19.24, 0.8],
  ],
  [
    [1.77, 34.71, 1.02],
    [2.4, 93.43, 0.7],
    [1.08, 93.06, 0.67],
    [-0.58, 88.2, 0.74],
    [-2.2, 83.01, 0.67],
    [-3.07, 86.21, 0.81],
    [-1.5, 89.2, 0.88],
    [0.32, 86.33, 0.88],
    [-1.2, 30.08, 0.63],
  ],
  [
    [-1.61, 99.08, 0.6],
    [-1.04, 69.46, 0.7],
    [1.63, 83.15, 1],
    [0.69, 45.45, 0.9],
    [-1.79, 18.44, 0.8],
  ],
  [
    [2.36, 96.17, 0.75],
    [2.71, 50.57, 0.75],
    [-0.79, 96.17, 0.75],
    [-0.43, 50.57, 0.75],
    [0.79, 96.17, 0.75],
    [1.14, 50.57, 0.75],
    [-2.36, 96.17, 0.75],
    [-2, 50.57, 0.75],
    [0, 0, 0.75],
  ],
  [
    [0, 0, 0.68],
    [2.35, 95.46, 0.68],
    [0.79, 96.17, 0.68],
    [-0.79, 96.17, 0.68],
    [-2.35, 95.46, 0.68],
    [3.14, 90, 0.68],
    [1.57, 90, 0.68],
    [-1.57, 91, 0.68],
    [0, 91, 0.68],
  ],
  [
    [-0.8, 68.59, 0.94],
    [-2.32, 69.35, 0.94],
    [2.6, 87.46, 0.75],
    [1.98, 78.39, 0.75],
    [1.27, 75.29, 0.75],
    [0.59, 84.31, 0.75],
  ],
  [
    [3.14, 100, 0.6],
    [3.14, 55, 0.8],
    [0, 100, 0.6],
    [0, 55, 0.8],
    [1.57, 100, 0.6],
    [1.57, 54, 0.8],
    [-1.57, 100, 0.6],
    [-1.57, 56, 0.8],
    [0, 0, 1],
  ],
  [
    [2.46, 42.64, 0.73],
    [1.1, 41.59, 0.73],
    [-0.81, 33.24, 0.73],
    [-2.17, 46.04, 0.73],
    [2.31, 97.67, 0.73],
    [0.16, 73.98, 0.73],
    [-1.12, 91.24, 0.73],
    [-2.49, 95.6, 0.73],
    [3.09, 94.13, 0.73],
    [0.74, 103.32, 0.73],
    [-1.8, 95.57, 0.73],
    [-0.51, 98.49, 0.73],
    [1.62, 95.13, 0.73],
  ],
];

/** The layouts of balloons on the board. A level names its layout by the index. */
export const aBalloonData: readonly (readonly BalloonPlace[])[] = LAYOUTS.map((layout) =>
  layout.map(([rot, hyp, scale]) => ({ rot, hyp, scale })),
);

/**
 * Each call makes new objects, so changing a balloon leaves the table as it is. Colours repeat
 * after seven: the eighth balloon has colour 0 again. An index outside the table throws, because
 * `!` checks nothing at run time.
 */
export const balloonsOf = (layout: number): Balloon[] =>
  aBalloonData[layout]!.map((place, i) => ({ ...place, colour: i % BALLOON_COLOURS }));

/** Position of a balloon, relative to the middle of a board that has turned by `turn`. */
export const balloonPlace = ({ rot, hyp }: BalloonPlace, turn: number): Point => ({
  x: -Math.cos(turn + rot) * hyp,
  y: -Math.sin(turn + rot) * hyp,
});

/** Whether an arrow hits a balloon. */
export function pops(hit: Point, balloon: BalloonPlace, turn: number): boolean {
  const { x, y } = balloonPlace(balloon, turn);
  // The hit is scaled by `hitTargetRadius` first, to bring it into the pixels of the layout. A hit
  // exactly on the edge is a miss.
  return Math.hypot(hit.x * hitTargetRadius - x, hit.y * hitTargetRadius - y) < RADIUS * balloon.scale;
}
