import type { HitZone } from './pack.ts';

interface Spot {
  x: number;
  y: number;
}

/** Whether the point lies in one of the zones. */
export const isInZones = ({ x, y }: Spot, zones: readonly HitZone[]): boolean =>
  zones.some(({ points }) => isInPolygon(x, y, points));

/**
 * A point is inside if the number of edges to its right is odd. The upper end of an edge doesn't count as part of it.
 */
function isInPolygon(x: number, y: number, corners: readonly Spot[]): boolean {
  let isInside = false;
  corners.forEach((from, i) => {
    const to = corners[(i + 1) % corners.length]!;
    if (from.y < y === to.y < y) return;
    if (from.x + ((y - from.y) * (to.x - from.x)) / (to.y - from.y) > x) isInside = !isInside;
  });
  return isInside;
}
