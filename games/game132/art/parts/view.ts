import { type Path, type Point, polygon } from '../../../../art/ui/index.ts';

// The hall as the player sees it: the table picture is 590 wide at the near end, 233 at the far end and 234 high.
// One camera fits that: 1.76 m above the floor, 1.79 m behind the near end, looking straight ahead.

export const TABLE = { width: 1.525, length: 2.74, height: 0.76 };
export const EYE = { height: 1.76, behind: 1.7885 };
/** Pixels in a metre, one metre away. */
export const ZOOM = 691.9;
/** Pixels from the horizon down to the far end of the table: the upper edge of its picture. */
export const HORIZON = 152.8;

/** Pixels in a metre at a distance from the far end, in metres towards the player. */
const scaleAt = (near: number) => ZOOM / (EYE.behind + TABLE.length - near);

/**
 * Where a point lies in the picture, from the middle of the table's far end: `x` metres to the right, `near` metres
 * towards the player, `up` metres above the table.
 */
export function project(x: number, near: number, up = 0): Point {
  const scale = scaleAt(near);
  return [x * scale, (EYE.height - TABLE.height - up) * scale - HORIZON];
}

/** A flat strip on the table between two corners, in metres. */
export const strip = (x0: number, near0: number, x1: number, near1: number): Path =>
  polygon([project(x0, near0), project(x1, near0), project(x1, near1), project(x0, near1)]);
