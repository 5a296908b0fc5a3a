import { newCanvas } from '../../base/canvas.ts';
import { linear } from '../../base/colour.ts';
import { useFonts } from '../../base/fonts.ts';
import { smooth, type Vec3 } from '../../base/maths.ts';
import { layeredNoise } from '../../base/noise.ts';
import { lay, set } from '../paint.ts';
import type { BallSkin } from './skin.ts';

/** Finger holes of a bowling ball: x, y, radius. */
const HOLES = [
  [-0.17, 0.3, 0.085],
  [0.17, 0.3, 0.085],
  [0, -0.04, 0.105],
] as const;

export function bowling({ base = '#2417a8', cloud = '#6a24e0', vein = '#31c6ff', holes = true } = {}): BallSkin {
  const [a, b, c, dark] = [base, cloud, vein, '#08060f'].map(linear) as [Vec3, Vec3, Vec3, Vec3];
  return {
    rough: 0.05,
    mirror: 0.06,
    height(x, y, z) {
      if (!holes || z <= 0) return 0;
      const d = Math.min(...HOLES.map(([hx, hy, r]) => Math.hypot(x - hx, y - hy) - r));
      return -0.05 * (1 - smooth(-0.01, 0.03, d));
    },
    paint(s, x, y, z) {
      const w = layeredNoise(x * 1.6 + 5, y * 1.6, z * 1.6);
      const v = layeredNoise(x * 2.2 + w * 4.5, y * 2.2 - w * 3, z * 2.2 + w * 2, 5);
      set(s.colour, a);
      lay(s.colour, b, smooth(0.42, 0.6, v));
      lay(s.colour, c, smooth(0.62, 0.74, v) * 0.9);
      if (!holes || z <= 0) return;
      for (const [hx, hy, r] of HOLES) {
        const d = Math.hypot(x - hx, y - hy);
        if (d >= r + 0.012) continue;
        const cover = 1 - smooth(r - 0.012, r + 0.012, d);
        lay(s.colour, dark, cover);
        s.mirror *= 1 - cover;
        s.pit = Math.max(s.pit, cover * (1 - 0.5 * smooth(0, r, d)));
      }
    },
  };
}

const NUMBER = 256;
const numbers = new Map<number, Float32Array>();
/** A mask of 256 × 256 pixels: how much of each pixel a number covers, from 0 to 1. */
export function numberMask(n: number): Float32Array {
  let mask = numbers.get(n);
  if (!mask) {
    useFonts();
    const [, g] = newCanvas(NUMBER, NUMBER);
    g.font = `${n > 9 ? 150 : 190}px "Baloo 2"`;
    g.textAlign = 'center';
    g.fillText(String(n), NUMBER / 2, NUMBER / 2 + (n > 9 ? 49 : 62));
    const { data } = g.getImageData(0, 0, NUMBER, NUMBER);
    mask = Float32Array.from({ length: NUMBER * NUMBER }, (_, i) => data[i * 4 + 3]! / 255);
    numbers.set(n, mask);
  }
  return mask;
}
/** Reads the mask of a number at a place. `x` and `y` go from −1 to 1. */
export function numberAt(mask: Float32Array, x: number, y: number): number {
  const i = Math.floor((x * 0.5 + 0.5) * NUMBER);
  const j = Math.floor((0.5 - y * 0.5) * NUMBER);
  return i < 0 || j < 0 || i >= NUMBER || j >= NUMBER ? 0 : mask[j * NUMBER + i]!;
}

export const POOL = ['#f7f0e0', '#ffc400', '#1767e0', '#e8261e', '#6a2bbd', '#ff7a14', '#0f9a4c', '#9c1a2c', '#16161c'];
const IVORY = linear('#f7eedb');
const INK = linear('#1a1a22');

/**
 * A billiard ball: 0 is the cue ball, 1 to 8 are solid, 9 to 15 are striped. A colour gives a ball without a number.
 */
export function billiard(ball: number | string): BallSkin {
  const n = typeof ball === 'number' ? ball : 0;
  const striped = n > 8;
  const colour = linear(typeof ball === 'string' ? ball : POOL[striped ? n - 8 : n]!);
  const mask = n ? numberMask(n) : undefined;
  return {
    rough: 0.03,
    mirror: 0.05,
    paint(s, x, y, z) {
      set(s.colour, striped ? IVORY : colour);
      if (striped) lay(s.colour, colour, 1 - smooth(0.535, 0.555, Math.abs(y)));
      const r = Math.hypot(x, y);
      if (!mask || r >= 0.42) return;
      lay(s.colour, IVORY, 1 - smooth(0.4, 0.42, r));
      if (r < 0.41) lay(s.colour, INK, numberAt(mask, (z > 0 ? x : -x) / 0.42, y / 0.42));
    },
  };
}
