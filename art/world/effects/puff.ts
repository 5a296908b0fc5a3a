import { type Canvas, newCanvas } from '../../base/canvas.ts';
import { chance } from '../../base/chance.ts';
import { linear, toByte } from '../../base/colour.ts';
import { clamp, lerp, smooth, unit3, type Vec3 } from '../../base/maths.ts';

// Puffs of stylised smoke: a few round clouds that swell, drift apart, shrink and fade, lit from the upper left.

export interface PuffLook {
  seed: string;
  /** Colours of the lit side and of the shaded side, each at the start and at the end of the puff's life. */
  lit: readonly [string, string];
  shade: readonly [string, string];
  /** Largest radius of a cloud, how far the clouds drift apart, and how far they rise, as shares of the picture. */
  size: number;
  spread: number;
  rise: number;
  /** Largest opacity, from 0 to 1. */
  thick: number;
  clouds: number;
  /** How much the puff itself glows, from 0 to 1: for fire. */
  glow?: number;
}

export const tyreSmoke: PuffLook = {
  seed: 'smoke',
  lit: ['#ffffff', '#f6f8fc'],
  shade: ['#bcc4d6', '#ccd3e0'],
  size: 0.3,
  spread: 0.19,
  rise: 0.1,
  thick: 0.9,
  clouds: 8,
};
export const oilSpray: PuffLook = {
  seed: 'oil',
  lit: ['#5b6288', '#454b6e'],
  shade: ['#15172c', '#1f2238'],
  size: 0.17,
  spread: 0.34,
  rise: 0.1,
  thick: 1,
  clouds: 9,
};
export const iceDust: PuffLook = {
  seed: 'ice',
  lit: ['#ffffff', '#f2fbff'],
  shade: ['#8fc9ee', '#a9d9f4'],
  size: 0.18,
  spread: 0.33,
  rise: 0.12,
  thick: 0.95,
  clouds: 10,
};
/** Dirt that the wheels throw up. */
export const dust: PuffLook = {
  seed: 'dust',
  lit: ['#f0d4a8', '#f3dfbf'],
  shade: ['#b98a5c', '#cba67c'],
  size: 0.26,
  spread: 0.24,
  rise: 0.08,
  thick: 0.85,
  clouds: 9,
};
export const fire: PuffLook = {
  seed: 'fire',
  lit: ['#ffef6a', '#ff8c1a'],
  shade: ['#ff6a10', '#b5202a'],
  size: 0.23,
  spread: 0.24,
  rise: 0.24,
  thick: 1,
  clouds: 9,
  glow: 1,
};

const SUN = unit3([-0.5, -0.68, 0.54]);
const FINE = 4;

/** Draws a puff at an age from 0 to 1. */
export function puff(look: PuffLook, w: number, h: number, age: number): Canvas {
  [w, h] = [Math.round(w), Math.round(h)];
  const r = chance(`puff ${look.seed}`);
  const side = Math.min(w, h);
  const out = 1 - (1 - age) ** 2.2;
  const clouds = Array.from({ length: look.clouds }, (_, i) => {
    // The clouds also move in a circle as the puff gets older, so that no two puffs in a trail look alike.
    const turn = i * 2.4 + r() * 0.8 + age * 2.6;
    const far = (i ? r.range(0.55, 1) : 0.1) * look.spread * side * (0.35 + 0.65 * out);
    const life = r.range(0.8, 1.08);
    const own = clamp(age / life);
    const full = look.size * side * r.range(0.72, 1);
    return {
      x: w / 2 + Math.cos(turn) * far,
      y: h * 0.54 + Math.sin(turn) * far * 0.72 - look.rise * side * out * r.range(0.5, 1),
      r: full * lerp(0.5, 1, smooth(0, 0.35, own)) * Math.sqrt(1 - smooth(0.4, 1.02, own) * 0.92),
    };
  });
  const middle = clouds.reduce((sum, c) => sum + c.y, 0) / clouds.length;
  const lit = look.lit.map(linear);
  const shade = look.shade.map(linear);
  const colourAt = (pair: Vec3[], c: number) => lerp(pair[0]![c]!, pair[1]![c]!, smooth(0.1, 0.8, age));
  const thick = look.thick * (1 - smooth(0.45, 1, age) * 0.75);
  const sum = new Float32Array(w * h * 4);
  for (let y = 0; y < h * FINE; y++)
    for (let x = 0; x < w * FINE; x++) {
      const px = (x + 0.5) / FINE;
      const py = (y + 0.5) / FINE;
      let top = -1e9;
      let nx = 0;
      let ny = 0;
      let nz = 1;
      let cover = 0;
      for (const c of clouds) {
        const dx = (px - c.x) / c.r;
        const dy = (py - c.y) / c.r;
        const d = dx * dx + dy * dy;
        if (d >= 1) continue;
        cover = 1 - (1 - cover) * (1 - smooth(0, 0.5, 1 - d));
        const z = Math.sqrt(1 - d) * c.r + (h - c.y) * 0.2;
        if (z <= top) continue;
        top = z;
        nx = dx;
        ny = dy;
        nz = Math.sqrt(1 - d);
      }
      if (!cover) continue;
      const facing = nx * SUN[0] + ny * SUN[1] + nz * SUN[2];
      // Fire is brightest in its middle, smoke on the side that faces the sun.
      const out = Math.hypot(px - w / 2, py - middle) / side;
      const light = lerp(smooth(-0.25, 0.72, facing), 1 - smooth(0.04, 0.3, out) - 0.3 * (1 - nz), look.glow ?? 0);
      const o = (((y / FINE) | 0) * w + ((x / FINE) | 0)) * 4;
      const alpha = cover * thick;
      for (let c = 0; c < 3; c++) sum[o + c]! += lerp(colourAt(shade, c), colourAt(lit, c), clamp(light)) * alpha;
      sum[o + 3]! += alpha;
    }
  const [canvas, context] = newCanvas(w, h);
  const image = context.createImageData(w, h);
  for (let i = 0; i < sum.length; i += 4) {
    const a = sum[i + 3]!;
    if (!a) continue;
    for (let c = 0; c < 3; c++) image.data[i + c] = toByte(sum[i + c]! / a);
    image.data[i + 3] = (a / FINE / FINE) * 255;
  }
  context.putImageData(image, 0, 0);
  return canvas;
}

/** Frames of a puff's whole life, for `strip`. */
export const puffFrames = (look: PuffLook, w: number, h: number, frames: number): (() => Canvas)[] =>
  Array.from({ length: frames }, (_, i) => () => puff(look, w, h, (i + 0.6) / frames));
