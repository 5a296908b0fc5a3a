import { cross, unit3, type Vec3 } from '../../base/maths.ts';
import { type Light, skyColour } from '../light.ts';
import type { Model } from './model.ts';

/** A shadow map: how near the model comes to a distant light, seen from this light without perspective. */
export interface ShadowMap {
  from: Vec3;
  right: Vec3;
  up: Vec3;
  middle: Vec3;
  /** Cells per metre. */
  scale: number;
  size: number;
  nearest: Float32Array;
}

function castShadows(model: Model, from: Vec3, size: number): ShadowMap {
  const { points, corners, middle, shadowless } = model;
  const right = unit3(Math.abs(from[1]) > 0.98 ? cross([0, 0, 1], from) : cross([0, 1, 0], from));
  const up = cross(from, right);
  const scale = size / 2 / model.radius;
  const nearest = new Float32Array(size * size).fill(-1e9);
  const count = points.length / 3;
  const px = new Float32Array(count);
  const py = new Float32Array(count);
  const depth = new Float32Array(count);
  for (let i = 0; i < count; i++) {
    const x = points[i * 3]! - middle[0];
    const y = points[i * 3 + 1]! - middle[1];
    const z = points[i * 3 + 2]! - middle[2];
    px[i] = (x * right[0] + y * right[1] + z * right[2]) * scale + size / 2;
    py[i] = (x * up[0] + y * up[1] + z * up[2]) * scale + size / 2;
    depth[i] = x * from[0] + y * from[1] + z * from[2];
  }
  for (let t = 0; t < model.triangles; t++) {
    if (shadowless[model.materialOf[t]!]) continue;
    const a = corners[t * 3]!;
    const b = corners[t * 3 + 1]!;
    const c = corners[t * 3 + 2]!;
    const ax = px[a]!;
    const ay = py[a]!;
    const ux = px[b]! - ax;
    const uy = py[b]! - ay;
    const vx = px[c]! - ax;
    const vy = py[c]! - ay;
    const area = ux * vy - uy * vx;
    if (area === 0) continue;
    const left = Math.max(0, Math.ceil(Math.min(ax, px[b]!, px[c]!) - 0.5));
    const end = Math.min(size - 1, Math.floor(Math.max(ax, px[b]!, px[c]!) - 0.5));
    const top = Math.max(0, Math.ceil(Math.min(ay, py[b]!, py[c]!) - 0.5));
    const low = Math.min(size - 1, Math.floor(Math.max(ay, py[b]!, py[c]!) - 0.5));
    if (end < left || low < top) continue;
    const q = 1 / area;
    const da = depth[a]!;
    const db = depth[b]! - da;
    const dc = depth[c]! - da;
    for (let y = top; y <= low; y++)
      for (let x = left; x <= end; x++) {
        const dx = x + 0.5 - ax;
        const dy = y + 0.5 - ay;
        const s = (dx * vy - dy * vx) * q;
        const w = (dy * ux - dx * uy) * q;
        if (s < -1e-4 || w < -1e-4 || s + w > 1.0001) continue;
        const d = da + s * db + w * dc;
        const o = y * size + x;
        if (d > nearest[o]!) nearest[o] = d;
      }
  }
  return { from, right, up, middle, scale, size, nearest };
}

/**
 * Whether the light of a map reaches a place. `slack` is a distance in metres that keeps a surface from shading itself.
 */
export function reached(map: ShadowMap, x: number, y: number, z: number, slack: number): boolean {
  const { from, right, up, middle, scale, size } = map;
  x -= middle[0];
  y -= middle[1];
  z -= middle[2];
  const i = ((x * right[0] + y * right[1] + z * right[2]) * scale + size / 2) | 0;
  const j = ((x * up[0] + y * up[1] + z * up[2]) * scale + size / 2) | 0;
  if (i < 0 || j < 0 || i >= size || j >= size) return true;
  return x * from[0] + y * from[1] + z * from[2] + slack > map.nearest[j * size + i]!;
}

const GOLDEN_TURN = Math.PI * (3 - Math.sqrt(5));

/** Shadow maps for light from all parts of the sky. */
export function skyShadows(model: Model, count: number, size: number): ShadowMap[] {
  model.skyMaps ??= Array.from({ length: count }, (_, i) => {
    const y = 0.04 + (0.95 * (i + 0.5)) / count;
    const r = Math.sqrt(1 - y * y);
    return castShadows(model, [Math.cos(GOLDEN_TURN * i) * r, y, Math.sin(GOLDEN_TURN * i) * r], size);
  });
  return model.skyMaps;
}

/** Shadow maps for several points of the sun's disc. Together they give shadows soft edges. */
export function sunShadows(model: Model, light: Light, count: number, size: number): ShadowMap[] {
  const { from, size: width } = light.sun;
  const right = unit3(cross([0, 1, 0], from));
  const up = cross(from, right);
  return Array.from({ length: count }, (_, i) => {
    const turn = i * GOLDEN_TURN;
    const r = Math.sqrt((i + 0.5) / count) * width;
    const aside = from.map((v, k) => v + (right[k]! * Math.cos(turn) + up[k]! * Math.sin(turn)) * r) as Vec3;
    return castShadows(model, unit3(aside), size);
  });
}

/**
 * The sky maps that one sample of a pixel uses. Each sample uses only some of all maps, but at least one. The average
 * of a pixel's samples is still smooth.
 */
export interface SkyShare {
  maps: ShadowMap[];
  colours: Vec3[];
}
export const dealSky = (maps: ShadowMap[], light: Light, samples: number): SkyShare[] =>
  Array.from({ length: samples }, (_, j) => {
    const own = maps.filter((_, i) => i % samples === j % maps.length);
    return { maps: own, colours: own.map((m) => skyColour(light, m.from[1])) };
  });
