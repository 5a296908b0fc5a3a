import type { HitZone } from './pack.ts';

interface Spot {
  x: number;
  y: number;
}

/** Whether the point lies in one of the zones. */
export const isInZones = ({ x, y }: Spot, zones: readonly HitZone[]): boolean =>
  zones.some(({ points }) => isInPolygon(x, y, points));

/** By how many edges lie to its right. Of an edge's ends only the lower one belongs to it. */
function isInPolygon(x: number, y: number, corners: readonly Spot[]): boolean {
  let isInside = false;
  corners.forEach((from, i) => {
    const to = corners[(i + 1) % corners.length]!;
    if (from.y < y === to.y < y) return;
    if (from.x + ((y - from.y) * (to.x - from.x)) / (to.y - from.y) > x) isInside = !isInside;
  });
  return isInside;
}
