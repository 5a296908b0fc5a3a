import { lerp } from './maths.ts';

/** A random number from 0 to 1 for a point with whole coordinates. Each point always gets the same number. */
export function gridChance(x: number, y: number, z: number): number {
  let h = (Math.imul(x, 374761393) + Math.imul(y, 668265263) + Math.imul(z, 2146483647)) | 0;
  h = Math.imul(h ^ (h >>> 13), 1274126177);
  return ((h ^ (h >>> 16)) >>> 0) / 4294967296;
}

/** Smooth noise from 0 to 1. */
export function noise(x: number, y: number, z = 0): number {
  const i = Math.floor(x);
  const j = Math.floor(y);
  const k = Math.floor(z);
  x -= i;
  y -= j;
  z -= k;
  x = x * x * (3 - 2 * x);
  y = y * y * (3 - 2 * y);
  z = z * z * (3 - 2 * z);
  const near = lerp(
    lerp(gridChance(i, j, k), gridChance(i + 1, j, k), x),
    lerp(gridChance(i, j + 1, k), gridChance(i + 1, j + 1, k), x),
    y,
  );
  const far = lerp(
    lerp(gridChance(i, j, k + 1), gridChance(i + 1, j, k + 1), x),
    lerp(gridChance(i, j + 1, k + 1), gridChance(i + 1, j + 1, k + 1), x),
    y,
  );
  return lerp(near, far, z);
}

/** Adds up several octaves of noise. Each one is half as strong as the one before, and about twice as fine. */
export function layeredNoise(x: number, y: number, z = 0, octaves = 4): number {
  let sum = 0;
  let strength = 0.5;
  let all = 0;
  for (let i = 0; i < octaves; i++) {
    sum += strength * noise(x, y, z);
    all += strength;
    strength *= 0.5;
    x *= 2.03;
    y *= 2.01;
    z *= 2.02;
  }
  return sum / all;
}
