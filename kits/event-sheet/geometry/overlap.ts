import type { Point } from './angles.ts';
import { type Disc, type Placed, type Polygon, type Shape, shapeOf } from './outline.ts';

export const overlap = (a: Placed, b: Placed) => shapesOverlap(shapeOf(a), shapeOf(b));

export function contains(thing: Placed, at: Point): boolean {
  const shape = shapeOf(thing);
  if ('radius' in shape) return Math.hypot(at.x - shape.centre.x, at.y - shape.centre.y) <= shape.radius;
  return inside(at, shape.corners);
}

export function shapesOverlap(a: Shape, b: Shape): boolean {
  if ('radius' in a && 'radius' in b) {
    return Math.hypot(b.centre.x - a.centre.x, b.centre.y - a.centre.y) < a.radius + b.radius;
  }
  if ('radius' in a) return discMeets(a, b as Polygon) !== undefined;
  if ('radius' in b) return discMeets(b, a) !== undefined;
  // A quick check first, because most shapes are far apart.
  if (a.right < b.left || b.right < a.left || a.bottom < b.top || b.bottom < a.top) return false;
  return inside(a.corners[0]!, b.corners) || inside(b.corners[0]!, a.corners) || edgesCross(a.corners, b.corners);
}

/** How a disc overlaps a shape: the shortest direction out of the shape (length 1), and how far the disc must move. */
export interface Contact extends Point {
  depth: number;
}

export function contact(disc: Disc, solid: Shape): Contact | undefined {
  if ('corners' in solid) return discMeets(disc, solid);
  const x = disc.centre.x - solid.centre.x;
  const y = disc.centre.y - solid.centre.y;
  const far = Math.hypot(x, y);
  const depth = disc.radius + solid.radius - far;
  if (depth <= 0) return undefined;
  return far > 0 ? { x: x / far, y: y / far, depth } : { x: 0, y: -1, depth };
}

function discMeets({ centre, radius }: Disc, solid: Polygon): Contact | undefined {
  // A quick check first, because most solids are far away.
  if (centre.x + radius < solid.left || centre.x - radius > solid.right) return undefined;
  if (centre.y + radius < solid.top || centre.y - radius > solid.bottom) return undefined;
  const { corners } = solid;
  let nearest = Infinity;
  let x = 0;
  let y = 0;
  for (let i = 0; i < corners.length; i++) {
    // Find the nearest point of this edge, and the way from there to the centre of the disc.
    const a = corners[i]!;
    const b = corners[(i + 1) % corners.length]!;
    const along = partOfEdge(centre, a, b);
    const dx = centre.x - a.x - (b.x - a.x) * along;
    const dy = centre.y - a.y - (b.y - a.y) * along;
    const far = Math.sqrt(dx * dx + dy * dy);
    if (far >= nearest) continue;
    nearest = far;
    x = dx;
    y = dy;
  }
  const within = inside(centre, corners);
  if (!within && nearest >= radius) return undefined;
  if (nearest === 0) return { x: 0, y: -1, depth: radius };
  const way = within ? -1 : 1;
  return { x: (way * x) / nearest, y: (way * y) / nearest, depth: radius - way * nearest };
}

/** Position of the edge's point nearest to `p`, from 0 (at `a`) to 1 (at `b`). */
function partOfEdge(p: Point, a: Point, b: Point): number {
  const x = b.x - a.x;
  const y = b.y - a.y;
  const t = ((p.x - a.x) * x + (p.y - a.y) * y) / (x * x + y * y || 1);
  return Math.min(1, Math.max(0, t));
}

function inside(p: Point, corners: readonly Point[]): boolean {
  let odd = false;
  for (let i = 0, j = corners.length - 1; i < corners.length; j = i++) {
    const a = corners[i]!;
    const b = corners[j]!;
    if (a.y > p.y !== b.y > p.y && p.x < ((b.x - a.x) * (p.y - a.y)) / (b.y - a.y) + a.x) odd = !odd;
  }
  return odd;
}

function edgesCross(a: readonly Point[], b: readonly Point[]): boolean {
  return a.some((from, i) => {
    const to = a[(i + 1) % a.length]!;
    return b.some((start, j) => cross(from, to, start, b[(j + 1) % b.length]!));
  });
}

function cross(a: Point, b: Point, c: Point, d: Point): boolean {
  const side = (p: Point, q: Point, r: Point) => (q.x - p.x) * (r.y - p.y) - (q.y - p.y) * (r.x - p.x);
  return side(a, b, c) > 0 !== side(a, b, d) > 0 && side(c, d, a) > 0 !== side(c, d, b) > 0;
}
