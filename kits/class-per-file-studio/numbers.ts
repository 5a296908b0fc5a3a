import type { Random } from '../../platform/random.ts';
import type { CEdgeModel } from './geometry/CEdgeModel.ts';
import type { Point2 } from './geometry/CVector2.ts';

export interface Spot {
  x: number;
  y: number;
}

export const degreesToRadians = (degrees: number) => (degrees * Math.PI) / 180;
export const radiansToDegree = (radians: number) => (radians * 180) / Math.PI;

export const distanceBetweenTwoPoints = (x1: number, y1: number, x2: number, y2: number) =>
  Math.hypot(x1 - x2, y1 - y2);
/** The square of the distance. */
export const distanceBetween2PointsV2 = (x1: number, y1: number, x2: number, y2: number) =>
  (x1 - x2) ** 2 + (y1 - y2) ** 2;
export const distanceV2 = (a: Spot, b: Spot) => distanceBetweenTwoPoints(a.x, a.y, b.x, b.y);
/** Takes two points, or x and y of both. */
export const distance = (...ends: [Spot, Spot] | [x1: number, y1: number, x2: number, y2: number]) =>
  ends.length === 2 ? distanceV2(...ends) : distanceBetweenTwoPoints(...ends);

// Other names for the same functions, which some games use.
export const distance2 = distanceBetween2PointsV2;
export const degrees = radiansToDegree;
export const radians = degreesToRadians;

/** A random number between `min` and `max`, rounded to `decimals` places if they are given. */
export function randomFloatBetween(min: number, max: number, decimals?: number, random: Random = Math.random): number {
  const drawn = min + random() * (max - min);
  return decimals === undefined ? drawn : Number(drawn.toFixed(decimals));
}

export const randomSign = (random: Random = Math.random) => (random() < 0.5 ? -1 : 1);

/** Index of the number nearest to `value`. If two are equally near, the first one counts. */
export function getNearestNumber(numbers: readonly number[], value: number): number {
  let nearest = 0;
  numbers.forEach((number, i) => {
    if (Math.abs(number - value) < Math.abs(numbers[nearest]! - value)) nearest = i;
  });
  return nearest;
}

/**
 * Whether a paddle of the computer stays where it is, because the ball is near enough to its middle. `reach` is the
 * largest distance along the paddle, in paddle lengths. `glide` is how far the paddle still moves by itself, in canvas
 * pixels.
 */
export function fixEnemyTremble(ball: Point2, edge: CEdgeModel, reach = 0.25, glide = 0): boolean {
  const a = edge.getPointA();
  const b = edge.getPointB();
  const middle = edge.m_pCenter();
  const along =
    (ball.getX() - middle.getX()) * (b.getX() - a.getX()) + (ball.getY() - middle.getY()) * (b.getY() - a.getY());
  const length = edge.getLength();
  return Math.abs(along - glide * length) < reach * length * length;
}

/** A point on the quadratic Bézier curve from `start` to `end`, with the control point `traj`. */
export function getTrajectoryPoint(t: number, path: { start: Spot; end: Spot; traj: Spot }): Spot {
  const at = (axis: 'x' | 'y') =>
    (1 - t) ** 2 * path.start[axis] + 2 * (1 - t) * t * path.traj[axis] + t ** 2 * path.end[axis];
  return { x: at('x'), y: at('y') };
}
