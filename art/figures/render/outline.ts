import type { Surface } from './surface.ts';

const STRENGTH = 0.9;

/**
 * Draws the dark outline around the figure and between its parts. The line covers pixels behind an edge, so that thin
 * limbs don't get thinner. Its colour is a darker shade of the part in front.
 */
export function outline(surface: Surface, pixels: Float32Array, outer: number, inner: number, step: number): void {
  const { width, height, material, depth } = surface;
  const source = pixels.slice();
  const around = { outer: discs(outer), inner: discs(inner) };
  const front = nearestAround(surface, Math.max(8, Math.ceil(outer), Math.ceil(inner)));
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      const i = y * width + x;
      const empty = !material[i];
      if ((empty ? outer : inner) <= 0) continue;
      let nearest = depth[i]! + (empty ? 0 : step);
      if (front(x, y) <= nearest) continue;
      const offsets = empty ? around.outer : around.inner;
      let from = -1;
      for (let k = 0; k < offsets.length; k += 2) {
        const px = x + offsets[k]!;
        const py = y + offsets[k + 1]!;
        if (px < 0 || py < 0 || px >= width || py >= height) continue;
        const j = py * width + px;
        if (depth[j]! > nearest) {
          nearest = depth[j]! + (empty ? 0 : step);
          from = j;
        }
      }
      if (from < 0) continue;
      const share = empty ? 1 : STRENGTH * 0.75;
      const o = i * 4;
      pixels[o]! += (source[from * 4]! * 0.26 + 0.03 - pixels[o]!) * share;
      pixels[o + 1]! += (source[from * 4 + 1]! * 0.221 + 0.02 - pixels[o + 1]!) * share;
      pixels[o + 2]! += (source[from * 4 + 2]! * 0.26 + 0.07 - pixels[o + 2]!) * share;
      if (empty) pixels[o + 3] = STRENGTH;
    }
}

/** Points on two circles around the origin, as x, y, x, y … */
function discs(r: number): Int32Array {
  const steps = 14;
  const offsets = new Int32Array(steps * 4);
  for (let k = 0; k < steps * 2; k++) {
    const angle = (k / steps) * Math.PI * 2;
    const share = k < steps ? 1 : 0.55;
    offsets[k * 2] = Math.round(Math.cos(angle) * share * r);
    offsets[k * 2 + 1] = Math.round(Math.sin(angle) * share * r);
  }
  return offsets;
}

/**
 * Returns a function for the depth that is nearest to the viewer, within at least `cell` pixels of a point. It reads a
 * coarse map, which quickly rules out the many points without an edge nearby.
 */
function nearestAround({ width, height, depth }: Surface, cell: number): (x: number, y: number) => number {
  const columns = Math.ceil(width / cell) + 2;
  const rows = Math.ceil(height / cell) + 2;
  const own = new Float32Array(columns * rows).fill(-1e6);
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      const c = (Math.floor(y / cell) + 1) * columns + Math.floor(x / cell) + 1;
      const d = depth[y * width + x]!;
      if (d > own[c]!) own[c] = d;
    }
  const around = own.slice();
  for (let y = 1; y < rows - 1; y++)
    for (let x = 1; x < columns - 1; x++)
      for (let j = -1; j <= 1; j++)
        for (let i = -1; i <= 1; i++) {
          const c = y * columns + x;
          around[c] = Math.max(around[c]!, own[c + j * columns + i]!);
        }
  return (x, y) => around[(Math.floor(y / cell) + 1) * columns + Math.floor(x / cell) + 1]!;
}
