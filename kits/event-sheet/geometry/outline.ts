import { cosine, type Point, sine } from './angles.ts';

/**
 * The part of an object that counts for overlaps. `radius` is a share of the object's width. `corners` are shares of
 * its size, measured from its origin. Without an outline, the whole rectangle counts.
 */
export type Outline = { radius: number } | { corners: readonly (readonly [number, number])[] };

/** A rectangular outline. Its edges are shares of the object's size, measured from its origin. */
export const rectangle = (left: number, top: number, right: number, bottom: number): Outline => ({
  corners: [
    [left, top],
    [right, top],
    [right, bottom],
    [left, bottom],
  ],
});

export interface Placed extends Point {
  width: number;
  height: number;
  /** Degrees, clockwise. */
  angle: number;
  /** The point of the picture that lies at x, y, as shares of the picture's size. */
  originX: number;
  originY: number;
  mirrored?: boolean;
  flipped?: boolean;
  outline?: Outline;
}

export interface Disc {
  centre: Point;
  radius: number;
}

/** The corners in order, and the edges of the upright rectangle around them. */
export interface Polygon {
  corners: readonly Point[];
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** An outline in the coordinates of the object's layer. */
export type Shape = Disc | Polygon;

const known = new WeakMap<Placed, { of: Placed; shape: Shape }>();

/** Returns an object's shape. It is calculated again only when the object has changed, because most solids never do. */
export function shapeOf(thing: Placed): Shape {
  const old = known.get(thing);
  if (old && isSame(old.of, thing)) return old.shape;
  const shape = newShape(thing);
  const { x, y, angle, width, height, originX, originY, mirrored, flipped, outline } = thing;
  known.set(thing, { of: { x, y, angle, width, height, originX, originY, mirrored, flipped, outline }, shape });
  return shape;
}

const isSame = (a: Placed, b: Placed) =>
  a.x === b.x &&
  a.y === b.y &&
  a.angle === b.angle &&
  a.width === b.width &&
  a.height === b.height &&
  a.originX === b.originX &&
  a.originY === b.originY &&
  a.mirrored === b.mirrored &&
  a.flipped === b.flipped &&
  a.outline === b.outline;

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

/** Converts a point of an object to its layer's coordinates. `x` and `y` are shares of its size, from its origin. */
export function pointOf(thing: Placed, x: number, y: number): Point {
  const dx = x * (thing.mirrored ? -thing.width : thing.width);
  const dy = y * (thing.flipped ? -thing.height : thing.height);
  if (thing.angle === 0) return { x: thing.x + dx, y: thing.y + dy };
  const c = cosine(thing.angle);
  const s = sine(thing.angle);
  return { x: thing.x + dx * c - dy * s, y: thing.y + dx * s + dy * c };
}
