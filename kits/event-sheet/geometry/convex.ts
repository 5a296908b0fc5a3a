import type { Point } from './angles.ts';

// Outlines with more corners are split, because the physics library limits the corners of a polygon.
const MOST = 8;
const FLAT = 1e-9;

/** Above 0 if the way from `a` over `b` to `c` turns clockwise, 0 if it goes straight on. */
const turn = (a: Point, b: Point, c: Point) => (b.x - a.x) * (c.y - b.y) - (b.y - a.y) * (c.x - b.x);

/** Splits an outline into convex parts, so that a hollow shape stays hollow. */
export function convexParts(corners: readonly Point[]): (readonly Point[])[] {
  const at = (i: number) => corners[(i + corners.length) % corners.length]!;
  const turns = corners.map((corner, i) => turn(at(i - 1), corner, at(i + 1)));
  const isConvex = turns.every((t) => t >= 0) || turns.every((t) => t <= 0);
  return isConvex && corners.length <= MOST ? [corners] : triangles(corners);
}

/** Splits an outline into triangles by cutting off one corner after another. */
function triangles(corners: readonly Point[]): Point[][] {
  const area = corners.reduce((sum, a, i) => {
    const b = corners[(i + 1) % corners.length]!;
    return sum + a.x * b.y - b.x * a.y;
  }, 0);
  const left = area > 0 ? [...corners] : [...corners].reverse();
  const parts: Point[][] = [];
  while (left.length > 2) {
    const ear = left.findIndex((_, i) => isEar(left, i));
    // An outline that crosses itself may have no corner that can be cut off.
    if (ear < 0) break;
    const part = around(left, ear);
    if (turn(...part) > FLAT) parts.push(part);
    left.splice(ear, 1);
  }
  return parts;
}

const around = (corners: readonly Point[], i: number): [Point, Point, Point] => [
  corners[(i + corners.length - 1) % corners.length]!,
  corners[i]!,
  corners[(i + 1) % corners.length]!,
];

/** Whether this corner can be cut off: it points outwards, and no other corner lies in its triangle. */
function isEar(corners: readonly Point[], i: number): boolean {
  const [a, b, c] = around(corners, i);
  const here = turn(a, b, c);
  if (Math.abs(here) <= FLAT) return true;
  if (here < 0) return false;
  return !corners.some((p) => ![a, b, c].includes(p) && turn(a, b, p) >= 0 && turn(b, c, p) >= 0 && turn(c, a, p) >= 0);
}
