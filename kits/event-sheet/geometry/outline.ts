import { cosine, type Point, sine } from './angles.ts';

/**
 * What of an object takes part in overlaps. `radius` is a share of its width, corners are shares of its size measured
 * from its origin; without an outline the whole rectangle counts.
 */
export type Outline = { radius: number } | { corners: readonly (readonly [number, number])[] };

export interface Placed extends Point {
  width: number;
  height: number;
  /** Degrees, clockwise. */
  angle: number;
  /** The point of the picture that stands at x, y, as shares of its size. */
  originX: number;
  originY: number;
  outline?: Outline;
}

export interface Disc {
  centre: Point;
  radius: number;
}

/** Its corners in order, and the upright rectangle around them. */
export interface Polygon {
  corners: readonly Point[];
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** An outline where it stands. */
export type Shape = Disc | Polygon;

const known = new WeakMap<
  Placed,
  { x: number; y: number; angle: number; width: number; height: number; shape: Shape }
>();

/** Worked out anew only when the object has moved: most solids never do. */
export function shapeOf(thing: Placed): Shape {
  const { x, y, angle, width, height } = thing;
  const old = known.get(thing);
  if (old && old.x === x && old.y === y && old.angle === angle && old.width === width && old.height === height)
    return old.shape;
  const shape = newShape(thing);
  known.set(thing, { x, y, angle, width, height, shape });
  return shape;
}

function newShape(thing: Placed): Shape {
  const { outline } = thing;
  if (outline && 'radius' in outline) {
    const centre = pointOf(thing, 0.5 - thing.originX, 0.5 - thing.originY);
    return { centre, radius: outline.radius * Math.abs(thing.width) };
  }
  if (outline) return polygon(outline.corners.map(([x, y]) => pointOf(thing, x, y)));
  const left = -thing.originX;
  const top = -thing.originY;
  return polygon([
    pointOf(thing, left, top),
    pointOf(thing, left + 1, top),
    pointOf(thing, left + 1, top + 1),
    pointOf(thing, left, top + 1),
  ]);
}

function polygon(corners: readonly Point[]): Polygon {
  const across = corners.map(({ x }) => x);
  const down = corners.map(({ y }) => y);
  return {
    corners,
    left: Math.min(...across),
    right: Math.max(...across),
    top: Math.min(...down),
    bottom: Math.max(...down),
  };
}

/** Where a point of an object stands; `x` and `y` are shares of its size from its origin. */
export function pointOf(thing: Placed, x: number, y: number): Point {
  const dx = x * thing.width;
  const dy = y * thing.height;
  if (thing.angle === 0) return { x: thing.x + dx, y: thing.y + dy };
  const c = cosine(thing.angle);
  const s = sine(thing.angle);
  return { x: thing.x + dx * c - dy * s, y: thing.y + dx * s + dy * c };
}
