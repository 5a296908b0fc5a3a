import { clamp, lerp, type Vec3 } from './maths.ts';

/** '#RRGGBB' → red, green, blue from 0 to 1, as stored (sRGB). */
export function rgb(colour: string): Vec3 {
  const n = Number.parseInt(colour.slice(1), 16);
  return [((n >> 16) & 255) / 255, ((n >> 8) & 255) / 255, (n & 255) / 255];
}

export const hex = (c: Vec3) =>
  `#${c
    .map((v) =>
      Math.round(clamp(v) * 255)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;

/** The colour `t` of the way from `a` to `b`. */
export function mix(a: string, b: string, t: number): string {
  const from = rgb(a);
  const to = rgb(b);
  return hex([lerp(from[0], to[0], t), lerp(from[1], to[1], t), lerp(from[2], to[2], t)]);
}

export const rgba = (colour: string, alpha: number) =>
  `rgba(${rgb(colour)
    .map((v) => Math.round(v * 255))
    .join()},${alpha})`;

// Only linear values of light can be added up. Pictures store sRGB.
export const toLinear = (c: number) => (c <= 0.04045 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4);
const toStored = (c: number) => (c <= 0.0031308 ? c * 12.92 : 1.055 * c ** (1 / 2.4) - 0.055);

/** '#RRGGBB' → linear red, green, blue. */
export const linear = (colour: string): Vec3 => rgb(colour).map(toLinear) as Vec3;

const STEPS = 4096;
const BYTES = Float32Array.from({ length: STEPS + 2 }, (_, i) => toStored(i / STEPS) * 255);
/** Linear light → the byte that a picture stores. It reads a table, because inner loops call it. */
export const toByte = (c: number) => (c <= 0 ? 0 : c >= 1 ? 255 : BYTES[(c * STEPS + 0.5) | 0]!);
