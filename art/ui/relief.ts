import type { Canvas } from '@napi-rs/canvas';
import { rgb } from '../base/colour.ts';
import { clamp, smooth, unit3, type Vec3 } from '../base/maths.ts';
import { blur, distanceInside } from './distance.ts';

/** How a surface reflects light. All numbers go from 0 to about 1. */
export interface Material {
  light: number;
  shade: number;
  /** `gloss`: strength of the highlight. `tight`: where it begins. `soft`: width of its edge. */
  gloss: number;
  tight: number;
  soft: number;
  /** Strength of the light from below. */
  bounce: number;
}

export const MATERIAL = {
  satin: { light: 0.75, shade: 0.95, gloss: 0.42, tight: 0.86, soft: 0.1, bounce: 0.22 },
  gloss: { light: 0.7, shade: 1, gloss: 0.85, tight: 0.9, soft: 0.05, bounce: 0.3 },
  matte: { light: 0.55, shade: 0.8, gloss: 0, tight: 0.9, soft: 0.1, bounce: 0.12 },
  ivory: { light: 0.5, shade: 0.62, gloss: 0.25, tight: 0.86, soft: 0.1, bounce: 0.1 },
  gold: { light: 0.95, shade: 1.15, gloss: 0.9, tight: 0.84, soft: 0.08, bounce: 0.45 },
} satisfies Record<string, Material>;

export interface Relief {
  /** `edge`: width of the rounded border in pixels. `high`: its height, as a share of that width. */
  edge?: number;
  high?: number;
  /** Replaces the rounded border. Returns the height at a distance from the edge of the shape, both in pixels. */
  profile?: ((distance: number) => number) | undefined;
  /** Blurs the surface by this many pixels. */
  soft?: number;
  material?: Material;
  /** Colour of the shaded parts. */
  to?: string | undefined;
  /** Used without `to`: factors that darken red, green and blue in the shaded parts. */
  dim?: Vec3 | undefined;
}

// All pictures have the same light. It comes from the upper left, in front of the picture. `WINDOW` is the light that
// makes the highlight, `BELOW` the weak light from below.
const LIGHT = unit3([-0.48, -0.78, 0.8]);
const WINDOW = unit3([-0.42, -0.86, 0.62]);
const BELOW = unit3([0.35, 0.85, 0.35]);
const WARM: Vec3 = [1, 0.97, 0.86];
const STEPS = 2048;

/** The usual border: a quarter of a circle, or of an ellipse. */
export const rounded = (edge: number, high: number) => (distance: number) => {
  const t = 1 - clamp(distance / edge);
  return edge * high * Math.sqrt(1 - t * t);
};

/** A rounded border around a surface that lies deeper, for coins, mallets and pucks. */
export const dished = (edge: number, high: number, sink: number, from: number, to: number) => {
  const border = rounded(edge, high / edge);
  return (distance: number) => border(distance) - sink * smooth(from, to, distance);
};

/** Makes a flat drawing look raised and lit. Its alpha is the shape, and its colours are the paint. */
export function relief(canvas: Canvas, o: Relief = {}): Canvas {
  const { edge = 10, high = 1, soft = 1.2, material = MATERIAL.satin, dim = [0.4, 0.3, 0.56] } = o;
  const { width: w, height: h } = canvas;
  const context = canvas.getContext('2d');
  const image = context.getImageData(0, 0, w, h);
  const bytes = image.data;
  const alpha = new Uint8Array(w * h);
  for (let i = 0; i < alpha.length; i++) alpha[i] = bytes[i * 4 + 3];

  const height = heights(alpha, w, h, o.profile ?? rounded(edge, high), soft);
  const shade = o.to ? rgb(o.to) : undefined;
  const { light, gloss, tight, bounce } = material;
  const [lightX, lightY, lightZ] = LIGHT;
  for (let y = 1; y < h - 1; y++)
    for (let x = 1, i = y * w + 1; x < w - 1; x++, i++) {
      if (!alpha[i]) continue;
      const slopeX = (height[i - 1] - height[i + 1]) * 0.5;
      const slopeY = (height[i - w] - height[i + w]) * 0.5;
      const nz = 1 / Math.sqrt(slopeX * slopeX + slopeY * slopeY + 1);
      const nx = slopeX * nz;
      const ny = slopeY * nz;
      const o = i * 4;
      let r = bytes[o] / 255;
      let g = bytes[o + 1] / 255;
      let b = bytes[o + 2] / 255;

      const lit = nx * lightX + ny * lightY + nz * lightZ - lightZ;
      if (lit > 0) {
        const k = Math.min(1, lit * 1.9) * light * 0.62;
        r += (WARM[0] - r) * k;
        g += (WARM[1] - g) * k;
        b += (WARM[2] - b) * k;
      } else if (shade) {
        const k = Math.min(0.92, -lit * 1.25 * material.shade);
        r += (shade[0] - r) * k;
        g += (shade[1] - g) * k;
        b += (shade[2] - b) * k;
      } else {
        const k = Math.min(1, -lit * 1.15) * material.shade;
        r *= 1 - k * (1 - dim[0]);
        g *= 1 - k * (1 - dim[1]);
        b *= 1 - k * (1 - dim[2]);
      }
      const up = nx * BELOW[0] + ny * BELOW[1];
      if (up > 0.55 && bounce) {
        const k = smooth(0.55, 0.95, up) * bounce * 0.5;
        r += (1 - r) * k;
        g += (1 - g) * k;
        b += (1 - b) * k;
      }
      if (gloss) {
        const mirrored = 2 * nz * (nx * WINDOW[0] + ny * WINDOW[1] + nz * WINDOW[2]) - WINDOW[2];
        if (mirrored > tight) {
          const k = smooth(tight, tight + material.soft, mirrored) * gloss;
          r += (1 - r) * k;
          g += (1 - g) * k;
          b += (1 - b) * k;
        }
      }
      bytes[o] = r * 255;
      bytes[o + 1] = g * 255;
      bytes[o + 2] = b * 255;
    }
  context.putImageData(image, 0, 0);
  return canvas;
}

/** The height of the surface at each pixel. */
function heights(
  alpha: Uint8Array,
  w: number,
  h: number,
  profile: (distance: number) => number,
  soft: number,
): Float32Array {
  const distance = blur(distanceInside(alpha, w, h), w, h, 1);
  let deepest = 1e-6;
  for (let i = 0; i < distance.length; i++) if (distance[i] > deepest) deepest = distance[i];
  // A table of heights, so that `profile` isn't called for each pixel.
  const table = Float32Array.from({ length: STEPS + 2 }, (_, i) => profile((i / STEPS) * deepest));
  const scale = STEPS / deepest;
  const height = new Float32Array(w * h);
  for (let i = 0; i < height.length; i++) {
    if (!alpha[i]) continue;
    const t = distance[i] * scale;
    const k = t | 0;
    height[i] = table[k] + (table[k + 1] - table[k]) * (t - k);
  }
  return blur(height, w, h, Math.max(1, soft));
}
