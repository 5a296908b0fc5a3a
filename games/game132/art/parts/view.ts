import { type Path, type Point, polygon } from '../../../../art/ui/index.ts';

// The camera that matches the picture of the table, which is 590 pixels wide at the near end, 233 at the far end, and
// 234 high: it is 1.76 m above the floor and 1.79 m behind the near end, and looks straight ahead.

export const TABLE = { width: 1.525, length: 2.74, height: 0.76 };
export const EYE = { height: 1.76, behind: 1.7885 };
/** Pixels for one metre at a distance of one metre. */
export const ZOOM = 691.9;
/** Pixels from the horizon down to the far end of the table, which is the upper edge of the table's picture. */
export const HORIZON = 152.8;

/** Pixels for one metre. `near` is the distance from the far end of the table towards the player, in metres. */
const scaleAt = (near: number) => ZOOM / (EYE.behind + TABLE.length - near);

/**
 * Converts a point in the hall to pixels, measured from the middle of the table's far end: `x` metres to the right,
 * `near` metres towards the player, `up` metres above the table.
 */
export function project(x: number, near: number, up = 0): Point {
  const scale = scaleAt(near);
  return [x * scale, (EYE.height - TABLE.height - up) * scale - HORIZON];
}

/** A rectangle on the table between two opposite corners, in metres. */
export const strip = (x0: number, near0: number, x1: number, near1: number): Path =>
  polygon([project(x0, near0), project(x1, near0), project(x1, near1), project(x0, near1)]);
