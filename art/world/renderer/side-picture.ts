import type { Canvas } from '../../base/canvas.ts';
import { toByte } from '../../base/colour.ts';
import type { Vec3 } from '../../base/maths.ts';
import { COAT, type Light, openLight } from '../light.ts';
import { shade, tone } from '../shade.ts';
import { newSurface, type Surface } from '../surface.ts';
import { fromSamples } from './samples.ts';

/** A point of a thing seen exactly from the side. The picture is flat: only the normals show the thing's form. */
export interface SideSurface extends Surface {
  /** Shares of the sun's light and of the sky's light that reach the point. */
  sun: number;
  open: number;
}

export interface Frame {
  /** Size in pixels at scale 1, and the coordinates of the upper left corner. */
  w: number;
  h: number;
  left: number;
  top: number;
  /** Scale of the finished picture (default 1). */
  k?: number;
  /** Samples per pixel of the finished picture, in each direction. */
  fine?: number;
  light?: Light;
}

/**
 * Draws a picture point by point. `at` describes the thing at a point (x forward, y up) and returns how much of the
 * point it covers, or false where there is nothing.
 */
export function sidePicture(frame: Frame, at: (x: number, y: number, s: SideSurface) => boolean | number): Canvas {
  const { left, top, k = 1, fine = k > 1 ? 3 : 4, light = COAT } = frame;
  const w = Math.round(frame.w * k);
  const h = Math.round(frame.h * k);
  const sum = new Float32Array(w * h * 4);
  const s: SideSurface = { ...newSurface(), sun: 1, open: 1 };
  const sky: Vec3 = [0, 0, 0];
  const colour: Vec3 = [0, 0, 0];
  const { from } = light.sun;
  const step = 1 / (k * fine);
  const part = 1 / (fine * fine);
  s.pixel = 1 / k;
  for (let j = 0; j < h * fine; j++)
    for (let i = 0; i < w * fine; i++) {
      s.normal[0] = s.normal[1] = s.glow[0] = s.glow[1] = s.glow[2] = s.metal = 0;
      s.normal[2] = s.sun = s.open = s.rimMirror = 1;
      s.mirror = 0.04;
      s.rough = 0.4;
      const cover = Number(at(left + (i + 0.5) * step, top - (j + 0.5) * step, s)) * part;
      if (cover <= 0) continue;
      const n = s.normal;
      const length = Math.hypot(n[0], n[1], n[2]);
      for (let c = 0; c < 3; c++) n[c]! /= length;
      openLight(light, n[1], sky);
      for (let c = 0; c < 3; c++) sky[c]! *= s.open;
      const sun = Math.max(0, n[0] * from[0] + n[1] * from[1] + n[2] * from[2]) * s.sun;
      shade(light, s, sun, sky, s.open, colour);
      tone(colour);
      const o = (Math.floor(j / fine) * w + Math.floor(i / fine)) * 4;
      for (let c = 0; c < 3; c++) sum[o + c]! += toByte(colour[c]!) * cover;
      sum[o + 3]! += cover;
    }
  return fromSamples(sum, w, h);
}
