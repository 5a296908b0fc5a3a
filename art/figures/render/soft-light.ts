import { clamp, unit3, type Vec3 } from '../../base/maths.ts';
import { distanceToAll, type Field } from './field.ts';
import { direction, type Frame } from './frame.ts';
import type { Surface } from './surface.ts';

/** Direction to the light in the camera's coordinates: to the upper left, and towards the viewer. */
export const LIGHT: Vec3 = unit3([-0.55, 0.72, 0.6]);

interface Scene {
  surface: Surface;
  field: Field;
  view: Frame;
  places: Float32Array;
  normals: Float32Array;
  /** Units per pixel. */
  unit: number;
  reach?: number;
  coarse?: number;
}

/**
 * Fills in `open` and `lit`. They are calculated at every edge pixel, and elsewhere interpolated from a coarse grid.
 */
export function softLight(scene: Scene): void {
  const { surface, field, view, places, normals, unit, reach = 9, coarse = 3 } = scene;
  const { width, height, group, depth, open, lit } = surface;
  const light = direction(view, ...LIGHT);
  const done = new Uint8Array(width * height);

  const exact = (id: number) => {
    if (done[id]) return;
    done[id] = 1;
    const x = places[id * 3]!;
    const y = places[id * 3 + 1]!;
    const z = places[id * 3 + 2]!;
    const nx = normals[id * 3]!;
    const ny = normals[id * 3 + 1]!;
    const nz = normals[id * 3 + 2]!;
    open[id] = openness(field, x, y, z, nx, ny, nz, reach);
    const towards = nx * light[0] + ny * light[1] + nz * light[2];
    lit[id] = towards > -0.15 ? sunlight(field, x + nx * 0.5, y + ny * 0.5, z + nz * 0.5, light, reach) : 1;
  };

  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      const id = y * width + x;
      if (!group[id]) continue;
      const left = x - (x % coarse);
      const top = y - (y % coarse);
      if (x === left && y === top) {
        exact(id);
        continue;
      }
      let sumOpen = 0;
      let sumLit = 0;
      let weight = 0;
      for (let corner = 0; corner < 4; corner++) {
        const cx = left + (corner & 1) * coarse;
        const cy = top + (corner >> 1) * coarse;
        if (cx >= width || cy >= height) continue;
        const k = cy * width + cx;
        if (group[k] !== group[id] || Math.abs(depth[k]! - depth[id]!) > 6 * coarse * unit) continue;
        exact(k);
        const share = (1 - Math.abs(x - cx) / coarse) * (1 - Math.abs(y - cy) / coarse) + 0.001;
        sumOpen += open[k]! * share;
        sumLit += lit[k]! * share;
        weight += share;
      }
      if (weight > 0.12) {
        open[id] = sumOpen / weight;
        lit[id] = sumLit / weight;
      } else exact(id);
    }
}

/** Ambient occlusion of a point, measured at four distances: 1 if nothing is near it, 0 in a deep crease. */
function openness(
  field: Field,
  x: number,
  y: number,
  z: number,
  nx: number,
  ny: number,
  nz: number,
  reach: number,
): number {
  let hidden = 0;
  let weight = 1;
  for (let i = 1; i <= 4; i++) {
    const h = (reach * i * i) / 16;
    hidden += (weight * Math.max(0, h - distanceToAll(field, x + nx * h, y + ny * h, z + nz * h, h))) / h;
    weight *= 0.8;
  }
  return Math.max(0, 1 - hidden * 0.42);
}

/** The share of direct light that reaches a point. If the light just misses another surface, there is a soft shadow. */
function sunlight(field: Field, x: number, y: number, z: number, light: Vec3, reach: number): number {
  let share = 1;
  let t = 1.2 + reach * 0.02;
  let limit = 12;
  for (let i = 0; i < 22 && t < reach * 7; i++) {
    const d = distanceToAll(field, x + light[0] * t, y + light[1] * t, z + light[2] * t, limit);
    share = Math.min(share, (d * 7) / t);
    if (share < 0.02) return 0;
    const step = Math.max(d * 0.9, 0.7);
    t += step;
    limit = Math.min(12, d + step * 1.3);
  }
  return clamp(share);
}
