import { linear } from '../../../base/colour.ts';
import { clamp, smooth, type Vec3 } from '../../../base/maths.ts';
import { layeredNoise } from '../../../base/noise.ts';
import { cells } from '../../cells.ts';
import { dim, lay, set } from '../../paint.ts';
import type { Material } from '../../surface.ts';

export interface Leaves {
  colour: string;
  deep: string;
  tip: string;
  /** Leaves per metre. */
  count: number;
  /** Length of the leaves as a multiple of their width (default 0.9). Needles are long. */
  long?: number;
}

/** Leaves on a crown that begins at the height `from` and ends at `to`. The top is lighter. */
export function leaves({ colour, deep, tip, count: k, long = 0.9 }: Leaves, from: number, to: number): Material {
  const [base, dark, light] = [colour, deep, tip].map(linear) as [Vec3, Vec3, Vec3];
  const near = (x: number, y: number, z: number) => cells(x * k, (y * k) / long, z * k).near;
  const step = 0.03;
  return {
    colour: base,
    rough: 1,
    mirror: 0,
    wrap: 0.25,
    paint(s) {
      const [x, y, z] = s.local;
      const height = smooth(from, to, y);
      const d = near(x, y, z);
      const seen = clamp(1.2 - s.pixel * k * 1.1);
      set(s.colour, dark);
      lay(s.colour, base, 0.25 + height * 0.75);
      lay(s.colour, light, height * height * 0.35 + smooth(0.45, 0.1, d) * 0.45 * seen);
      dim(s.colour, 1 - 0.35 * smooth(0.5, 0.9, d) * seen);
      if (seen <= 0.1) return;
      const tilt = (0.66 * seen) / step / k;
      const n = s.normal;
      n[0] += (near(x + step, y, z) - d) * tilt;
      n[1] += (near(x, y + step, z) - d) * tilt;
      n[2] += (near(x, y, z + step) - d) * tilt;
      dim(n, 1 / Math.hypot(...n));
    },
  };
}

export function bark(light = '#8a5a36', dark = '#5a3520'): Material {
  const deep = linear(dark);
  return {
    colour: linear(light),
    rough: 0.9,
    mirror: 0,
    paint(s) {
      const [x, y, z] = s.local;
      lay(s.colour, deep, smooth(0.4, 0.65, layeredNoise(Math.atan2(z, x) * 3, y * 3.5, 1, 3)) * 0.7);
    },
  };
}
