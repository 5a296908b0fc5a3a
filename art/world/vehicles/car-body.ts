import { linear } from '../../base/colour.ts';
import { lerp, smooth } from '../../base/maths.ts';
import { common, cut, melt, oval, polygon } from '../mesh/distance.ts';
import { meshOf } from '../mesh/skin.ts';
import { dim, glow, inside, lay } from '../paint.ts';
import type { Part } from '../renderer/model.ts';
import type { Surface } from '../surface.ts';
import { BLACK, blacken, paintGlass } from './finish.ts';

// A sports car along x, its nose at +x, 3.7 m long.

export const FRONT = { x: 1.14, r: 0.41 };
export const REAR = { x: -1.12, r: 0.44 };

const side = polygon([
  [-1.7, 0.2],
  [1.66, 0.17],
  [1.86, 0.24],
  [1.87, 0.48],
  [1.66, 0.68],
  [1, 0.84],
  [0.5, 0.89],
  [-0.7, 0.88],
  [-1.4, 0.96],
  [-1.84, 0.95],
  [-1.87, 0.68],
  [-1.78, 0.4],
]);
const plan = polygon([
  [1.86, -2],
  [1.86, 0.36],
  [1.76, 0.66],
  [1.48, 0.86],
  [1.1, 0.92],
  [0.2, 0.86],
  [-0.4, 0.87],
  [-1.1, 0.96],
  [-1.6, 0.94],
  [-1.83, 0.8],
  [-1.86, -2],
]);
const cabin = polygon([
  [1.02, 0.78],
  [0.22, 1.285],
  [-0.02, 1.32],
  [-0.42, 1.315],
  [-1.45, 0.9],
  [-1.3, 0.7],
]);
const sideWindow = polygon([
  [0.74, 0.925],
  [0.21, 1.225],
  [-0.36, 1.24],
  [-0.98, 0.975],
  [-0.92, 0.925],
]);
/** Half the cabin's width at a height. */
const cabinHalf = (y: number) => 0.745 - 0.5 * (y - 0.84);

function form(x: number, y: number, z: number): number {
  z = Math.abs(z);
  let d = common(side(x, y), plan(x, z) + (y - 0.55) * (y - 0.55) * 0.4667, 0.14);
  d = melt(d, oval(x - FRONT.x, y - 0.5, z - 0.66, 0.66, 0.5, 0.31), 0.12);
  d = melt(d, oval(x - REAR.x, y - 0.54, z - 0.67, 0.7, 0.53, 0.33), 0.14);
  d = melt(d, common(cabin(x, y), z - cabinHalf(y), 0.13) * 0.92, 0.07);
  d = cut(d, oval(x + 0.52, y - 0.56, z - 1, 0.3, 0.13, 0.16), 0.05); // air intake
  d = cut(d, oval(x - 1.2, y - 0.9, z - 0.27, 0.2, 0.11, 0.15), 0.04); // bonnet vent
  for (const w of [FRONT, REAR]) d = cut(d, Math.max(Math.hypot(x - w.x, y - w.r) - w.r - 0.045, 0.53 - z), 0.03);
  return d;
}

/** Gaps around doors and bonnet. */
function paintGaps(s: Surface, x: number, y: number, a: number): void {
  const w = Math.max(0.012, s.pixel * 1.2);
  const gap = (d: number) => 1 - smooth(w * 0.5, w, Math.abs(d));
  let cover = 0;
  if (a > 0.5 && y < 0.86) {
    if (y > 0.27) cover = Math.max(gap(x - 0.62 + (y - 0.5) * 0.12), gap(x + 0.42 - (y - 0.5) * 0.35));
    if (x < 0.62 && x > -0.42) cover = Math.max(cover, gap(y - 0.27));
  }
  if (y > 0.6 && x > 1 && a < 0.6) cover = Math.max(cover, gap(x - 1.58) * 0.9);
  if (y > 0.6 && x > 0.9 && x < 1.58) cover = Math.max(cover, gap(a - 0.57) * 0.8);
  lay(s.colour, BLACK, cover * 0.75);
  if (cover > 0.5) s.mirror = 0.01;
}

function paintWindows(s: Surface, x: number, y: number, z: number, soft: number): void {
  if (y <= 0.84) return;
  const a = Math.abs(z);
  const sideways = Math.abs(s.normal[2]);
  let cover = 0;
  if (sideways > 0.45 && !(x < -0.34 + soft && x > -0.42 - soft)) cover = inside(sideWindow(x, y), soft);
  const edge = cabinHalf(y) - 0.085;
  if (sideways <= 0.62 && y < 1.265) {
    if (x > 0.1 && s.normal[0] > 0.25 && y > 0.92) cover = Math.max(cover, inside(a - edge, soft));
    if (x < -0.5 && x > -1.22 && y > 1) {
      const louvre = Math.sin(x * 42) > -0.75 || x > -0.72 ? 1 : 0.15;
      cover = Math.max(cover, inside(a - edge + 0.06, soft) * louvre);
    }
  }
  if (cover <= 0) return;
  const across = sideways > 0.62 ? x * 0.9 + y - 0.78 : z * 0.8 + y * 1.1 - 1.15;
  paintGlass(s, cover, across, smooth(0.9, 1.25, y));
}

const HEADLIGHT = [1.1, 1.12, 1] as const;
const TAIL_LIGHT = [1, 0.05, 0.05] as const;
function paintLamps(s: Surface, x: number, y: number, a: number, soft: number): void {
  if (x > 1.2 && y > 0.44) {
    const v = (a - 0.68) / 0.13;
    const u = (x - 1.55) / 0.2 + v * 0.55;
    const d = Math.hypot(u, v);
    lay(s.colour, BLACK, inside(d - 1, soft * 4));
    glow(s, [...HEADLIGHT], inside(d - 0.62, soft * 4));
  }
  if (x < -1.7 && y > 0.66) {
    const v = Math.abs(y - 0.82);
    lay(s.colour, BLACK, inside(v - 0.075, soft) * inside(a - 0.78, soft));
    glow(s, [...TAIL_LIGHT], inside(v - 0.038, soft) * (1 - smooth(0.73, 0.74, a)) * smooth(0.2, 0.2 + soft * 2, a));
  }
}

/** Grille, sill, diffuser and air intakes. */
function paintOpenings(s: Surface, x: number, y: number, a: number, soft: number): void {
  if (x > 1.7 && y > 0.24 && y < 0.4 && a < 0.62)
    blacken(s, smooth(0.24, 0.25 + soft, y) * (1 - smooth(0.39 - soft, 0.4, y)) * (1 - smooth(0.6 - soft, 0.62, a)));
  if (x < -1.62 && y < 0.46) blacken(s, 1 - smooth(0.44 - soft, 0.46, y));
  if (y < 0.235) blacken(s, 1 - smooth(0.22, 0.235, y));
  if (Math.hypot((x + 0.52) / 0.27, (y - 0.56) / 0.11) < 1 && a > 0.7 && s.normal[0] > -0.6) blacken(s, 0.9);
}

export function carBody(colour: string, stripe: string | false, step: number): Part {
  const base = linear(colour);
  const band = stripe ? linear(stripe) : undefined;
  // Yellow turns to mustard in the shade unless it glows a little more.
  const yellow = base[0] > 0.7 && base[1] > 0.4;
  return {
    mesh: meshOf(form, [-2, 0.1, -1.12], [2, 1.42, 1.12], step),
    material: {
      colour: base,
      rough: 0.08,
      mirror: 0.06,
      selfLight: yellow ? 0.2 : 0.06,
      paint(s) {
        const [x, y, z] = s.local;
        const a = Math.abs(z);
        const soft = Math.max(0.006, s.pixel);
        if (s.normal[1] < 0.5) dim(s.colour, lerp(0.58, 1, smooth(0.18, 0.74, y)));
        if (band && a < 0.3 && y > 0.3 && s.normal[1] > (x > 1.45 ? -0.48 : 0.12))
          lay(s.colour, band, smooth(0.05 - soft, 0.05 + soft, a) * inside(a - 0.25, soft));
        paintGaps(s, x, y, a);
        paintWindows(s, x, y, z, soft);
        paintLamps(s, x, y, a, soft);
        paintOpenings(s, x, y, a, soft);
      },
    },
  };
}
