import { clamp, type Vec3 } from '../../base/maths.ts';
import type { Form } from './distance.ts';
import type { Mesh } from './mesh.ts';

const BLOCK = 8;

/**
 * Samples a form on a grid. Blocks that are far from its surface are measured only once. `loose`: the largest factor by
 * which the form overstates distances.
 */
function sample(form: Form, low: Vec3, counts: Vec3, step: number, loose: number): Float32Array {
  const [nx, ny, nz] = counts;
  const values = new Float32Array(nx * ny * nz).fill(9);
  const reach = step * BLOCK * 0.5 * 1.7321 * loose + step;
  const half = BLOCK / 2;
  for (let z = 0; z < nz; z += BLOCK)
    for (let y = 0; y < ny; y += BLOCK)
      for (let x = 0; x < nx; x += BLOCK) {
        const middle = form(low[0] + (x + half) * step, low[1] + (y + half) * step, low[2] + (z + half) * step);
        const far = Math.abs(middle) > reach;
        for (let k = z; k < Math.min(nz, z + BLOCK); k++)
          for (let j = y; j < Math.min(ny, y + BLOCK); j++)
            for (let i = x; i < Math.min(nx, x + BLOCK); i++)
              values[(k * ny + j) * nx + i] = far
                ? middle
                : form(low[0] + i * step, low[1] + j * step, low[2] + k * step);
      }
  return values;
}

/** Triangles of a form's surface inside a box. Each grid cell that the surface crosses gets one corner. */
export function meshOf(form: Form, low: Vec3, high: Vec3, step: number, loose = 1.3): Mesh {
  const counts = low.map((v, k) => Math.ceil((high[k]! - v) / step) + 2) as Vec3;
  const [nx, ny, nz] = counts;
  const up = nx;
  const deep = nx * ny;
  const values = sample(form, low, counts, step, loose);
  const points: number[] = [];
  const normals: number[] = [];
  const cornerOf = new Int32Array(values.length).fill(-1);
  const offsets = Array.from({ length: 8 }, (_, c) => (c & 1) + ((c >> 1) & 1) * up + (c >> 2) * deep);
  const cell = new Float64Array(8);
  const e = step * 0.5;
  for (let z = 0; z < nz - 1; z++)
    for (let y = 0; y < ny - 1; y++)
      for (let x = 0; x < nx - 1; x++) {
        const o = z * deep + y * up + x;
        let below = 0;
        for (let c = 0; c < 8; c++) if ((cell[c] = values[o + offsets[c]!]!) < 0) below++;
        if (below === 0 || below === 8) continue;
        // Place the corner at the average of the points where the surface crosses the cell's edges.
        let crossings = 0;
        const sum: Vec3 = [0, 0, 0];
        for (let c = 0; c < 8; c++)
          for (let k = 0; k < 3; k++) {
            const d = c | (1 << k);
            if (d === c || cell[c]! < 0 === cell[d]! < 0) continue;
            const t = cell[c]! / (cell[c]! - cell[d]!);
            sum[0] += (c & 1) + (k === 0 ? t : 0);
            sum[1] += ((c >> 1) & 1) + (k === 1 ? t : 0);
            sum[2] += (c >> 2) + (k === 2 ? t : 0);
            crossings++;
          }
        let px = low[0] + (x + sum[0] / crossings) * step;
        let py = low[1] + (y + sum[1] / crossings) * step;
        let pz = low[2] + (z + sum[2] / crossings) * step;
        // Then move the corner onto the exact surface.
        let gx = 0;
        let gy = 0;
        let gz = 0;
        for (let pass = 0; pass < 2; pass++) {
          gx = form(px + e, py, pz) - form(px - e, py, pz);
          gy = form(px, py + e, pz) - form(px, py - e, pz);
          gz = form(px, py, pz + e) - form(px, py, pz - e);
          const length = Math.hypot(gx, gy, gz) || 1e-9;
          gx /= length;
          gy /= length;
          gz /= length;
          if (pass === 1) break;
          const d = clamp(form(px, py, pz) / Math.max(0.5, length / (2 * e)), -step * 0.6, step * 0.6);
          px -= gx * d;
          py -= gy * d;
          pz -= gz * d;
        }
        cornerOf[o] = points.length / 3;
        points.push(px, py, pz);
        normals.push(gx, gy, gz);
      }
  return { points, normals, corners: joinCells(values, cornerOf, counts) };
}

/**
 * Makes two triangles wherever the surface crosses an edge of the grid. They join the corners of the four cells around
 * this edge.
 */
function joinCells(values: Float32Array, cornerOf: Int32Array, [nx, ny, nz]: Vec3): number[] {
  const up = nx;
  const deep = nx * ny;
  const corners: number[] = [];
  const face = (a: number, b: number, c: number, d: number, turned: boolean) => {
    a = cornerOf[a]!;
    b = cornerOf[b]!;
    c = cornerOf[c]!;
    d = cornerOf[d]!;
    if (a < 0 || b < 0 || c < 0 || d < 0) return;
    if (turned) corners.push(a, c, b, a, d, c);
    else corners.push(a, b, c, a, c, d);
  };
  for (let z = 1; z < nz - 1; z++)
    for (let y = 1; y < ny - 1; y++)
      for (let x = 1; x < nx - 1; x++) {
        const o = z * deep + y * up + x;
        const within = values[o]! < 0;
        if (within !== values[o + 1]! < 0) face(o, o - up, o - up - deep, o - deep, !within);
        if (within !== values[o + up]! < 0) face(o, o - deep, o - deep - 1, o - 1, !within);
        if (within !== values[o + deep]! < 0) face(o, o - 1, o - 1 - up, o - up, !within);
      }
  return corners;
}
