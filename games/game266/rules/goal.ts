export interface Point {
  x: number;
  y: number;
}

/** Edges of the goal as the keeper sees it, in screen units. */
export const MOUTH = { left: 30, right: 774 };
export const BAR = 153;
export const MIDDLE = 402;
/** Shots go at most this far to either side of the middle. */
export const WIDE = 330;
/** Position of the gloves before the player moves them. */
export const HOME: Point = { x: MIDDLE, y: 318 };

export const between = (from: number, to: number, share: number): number => from + (to - from) * share;
export const away = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

/** Distance from a point to the line between two others. */
export function fromLine(p: Point, a: Point, b: Point): number {
  const length = (b.x - a.x) ** 2 + (b.y - a.y) ** 2 || 1;
  const share = ((p.x - a.x) * (b.x - a.x) + (p.y - a.y) * (b.y - a.y)) / length;
  const near = Math.min(1, Math.max(0, share));
  return away(p, { x: between(a.x, b.x, near), y: between(a.y, b.y, near) });
}
