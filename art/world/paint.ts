import { clamp, smooth, type Vec3 } from '../base/maths.ts';
import type { Surface } from './surface.ts';

// Functions for the `paint` of materials. They change a colour in place, because they run for every sample.

export function set(colour: Vec3, to: Vec3): void {
  colour[0] = to[0];
  colour[1] = to[1];
  colour[2] = to[2];
}

/** Mixes the colour `over` into another one. `cover`: share of `over` in the result, from 0 to 1. */
export function lay(colour: Vec3, over: Vec3, cover: number): void {
  if (cover <= 0) return;
  if (cover > 1) cover = 1;
  colour[0] += (over[0] - colour[0]) * cover;
  colour[1] += (over[1] - colour[1]) * cover;
  colour[2] += (over[2] - colour[2]) * cover;
}

export function dim(colour: Vec3, by: number): void {
  colour[0] *= by;
  colour[1] *= by;
  colour[2] *= by;
}

export function glow(s: Surface, colour: Vec3, strength: number): void {
  s.glow[0] += colour[0] * strength;
  s.glow[1] += colour[1] * strength;
  s.glow[2] += colour[2] * strength;
}

/** How opaque a line is at a distance from its middle, from 0 to 1. Thin lines fade instead of breaking up. */
export function line(distance: number, width: number, pixel: number): number {
  const edge = Math.max(pixel * 0.7, 1e-4);
  return clamp(((width / 2 - Math.abs(distance)) / edge) * 0.5 + 0.5) * Math.min(1, (width / pixel) * 1.2);
}

/**
 * How opaque a shape is at a distance from its border, from 0 to 1. The distance is negative inside the shape.
 * `edge` is half the width of the soft border.
 */
export const inside = (distance: number, edge: number) => 1 - smooth(-edge, edge, distance);

/** Position of `x` in its cell of a repeated pattern: −0.5 to 0.5, 0 in the middle of the cell. */
export const cycle = (x: number, length = 1) => {
  const t = x / length;
  return t - Math.floor(t) - 0.5;
};

/**
 * Whether a point of a net with square meshes is a hole between the strings.
 * `u` and `v` are metres along the net, `string` is half the width of a string.
 */
export const netHole = (u: number, v: number, mesh: number, string: number) =>
  Math.min(Math.abs(cycle(u, mesh)), Math.abs(cycle(v, mesh))) * mesh > string;

/** How visible a pattern with this many features per metre still is, from 0 to 1. */
export const seenDetail = (s: Surface, perMetre: number) => clamp(1.3 - s.pixel * perMetre * 1.6);

/** Tilts the normal of a surface that faces up, so that light and shade show the bumps that `height` describes. */
export function bump(s: Surface, height: (x: number, z: number) => number, x: number, z: number, step: number): void {
  const h = height(x, z);
  const n = s.normal;
  n[0] -= (height(x + step, z) - h) / step;
  n[2] -= (height(x, z + step) - h) / step;
  const k = 1 / Math.hypot(n[0], n[1], n[2]);
  dim(n, k);
}
