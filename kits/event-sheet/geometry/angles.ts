export interface Point {
  x: number;
  y: number;
}

// All angles are in degrees: 0 points to the right, 90 down.

const DEGREE = Math.PI / 180;

export const cosine = (degrees: number) => Math.cos(degrees * DEGREE);
export const sine = (degrees: number) => Math.sin(degrees * DEGREE);
export const radians = (degrees: number) => degrees * DEGREE;

export const distance = (a: Point, b: Point) => Math.hypot(b.x - a.x, b.y - a.y);

/** The direction from one point to another, from 0 to below 360. */
export const angleTo = (from: Point, to: Point) => angleOf(to.x - from.x, to.y - from.y);

export function angleOf(x: number, y: number): number {
  const degrees = Math.atan2(y, x) / DEGREE;
  return degrees < 0 ? degrees + 360 : degrees;
}

export function moveAtAngle(thing: Point, degrees: number, length: number): void {
  thing.x += cosine(degrees) * length;
  thing.y += sine(degrees) * length;
}

/** Moves towards a point, but not beyond it. */
export function moveTowards(thing: Point, goal: Point, length: number): void {
  const far = distance(thing, goal);
  const part = far <= length ? 1 : length / far;
  thing.x += (goal.x - thing.x) * part;
  thing.y += (goal.y - thing.y) * part;
}
