import type { CEdgeModel } from './CEdgeModel.ts';
import { CVector2, type Point2 } from './CVector2.ts';

interface Contact {
  /** The point of the edge nearest to the circle's centre. The caller is allowed to change this vector. */
  closest_point: CVector2;
}

interface Segment {
  p1: { x: number; y: number };
  p2: { x: number; y: number };
}

/** Finds where a circle touches an edge, from either side. Undefined if the circle doesn't reach the edge. */
export function collideEdgeWithCircle(edge: CEdgeModel, centre: Point2, radius: number): Contact | undefined {
  const a = edge.getPointA();
  const b = edge.getPointB();
  // A fast check comes first: nearly all edges are far away, and games call this thousands of times a second.
  if (isBeside(centre.getX(), a.getX(), b.getX(), radius) || isBeside(centre.getY(), a.getY(), b.getY(), radius))
    return undefined;
  const nearest = nearestOnSegment(centre.getX(), centre.getY(), a.getX(), a.getY(), b.getX(), b.getY());
  if (Math.hypot(centre.getX() - nearest.x, centre.getY() - nearest.y) >= radius) return undefined;
  return { closest_point: new CVector2(nearest.x, nearest.y) };
}

/** The shortest distance from a point to a segment. */
export function circleDistFromLineSeg(x: number, y: number, { p1, p2 }: Segment): number {
  const nearest = nearestOnSegment(x, y, p1.x, p1.y, p2.x, p2.y);
  return Math.hypot(x - nearest.x, y - nearest.y);
}

/** Turns a velocity into its mirror image at the line with this unit normal. */
export function reflectVectorV2(v: CVector2, normal: Point2): void {
  const along = 2 * v.dotProduct(normal);
  v.add(-along * normal.getX(), -along * normal.getY());
}

/** After a collision, a body is placed this many radii from the wall. */
const CLEAR = 1.05;

/**
 * Bounces a round body off the first wall that it touches. The body is moved away from the wall, to the side of the
 * wall's normal, and its force is mirrored. Returns whether it touched a wall.
 */
export function bounceOffEdges(
  position: CVector2,
  force: CVector2,
  radius: number,
  edges: readonly CEdgeModel[],
): boolean {
  for (const edge of edges) {
    const contact = collideEdgeWithCircle(edge, position, radius);
    if (!contact) continue;
    const clear = new CVector2();
    clear.setV(edge.getNormal());
    clear.scalarProduct(CLEAR * radius);
    position.setV(contact.closest_point);
    position.addV(clear);
    reflectVectorV2(force, edge.getNormal());
    return true;
  }
  return false;
}

const isBeside = (at: number, from: number, to: number, reach: number): boolean =>
  at - Math.max(from, to) >= reach || Math.min(from, to) - at >= reach;

function nearestOnSegment(x: number, y: number, ax: number, ay: number, bx: number, by: number) {
  const dx = bx - ax;
  const dy = by - ay;
  const length2 = dx * dx + dy * dy;
  const along = length2 > 0 ? Math.max(0, Math.min(1, ((x - ax) * dx + (y - ay) * dy) / length2)) : 0;
  return { x: ax + along * dx, y: ay + along * dy };
}
