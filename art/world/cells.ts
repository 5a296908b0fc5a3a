import { gridChance } from '../base/noise.ts';

/** Distances from a point to the two nearest of many scattered points. Each unit cube holds one scattered point. */
interface Cells {
  near: number;
  next: number;
}
const found: Cells = { near: 0, next: 0 };

/** Cellular noise for pebbles, leaves and the grain of leather. The next call overwrites the result. */
export function cells(x: number, y: number, z: number): Cells {
  const i = Math.floor(x);
  const j = Math.floor(y);
  const k = Math.floor(z);
  let near = 9;
  let next = 9;
  for (let a = i - 1; a < i + 2; a++)
    for (let b = j - 1; b < j + 2; b++)
      for (let c = k - 1; c < k + 2; c++) {
        const dx = a + gridChance(a, b, c) - x;
        const dy = b + gridChance(a + 71, b, c) - y;
        const dz = c + gridChance(a, b + 37, c) - z;
        const d = dx * dx + dy * dy + dz * dz;
        if (d < near) {
          next = near;
          near = d;
        } else if (d < next) next = d;
      }
  found.near = Math.sqrt(near);
  found.next = Math.sqrt(next);
  return found;
}
