import { linear } from '../../base/colour.ts';
import { clamp, lerp, smooth, TAU, type Vec3 } from '../../base/maths.ts';
import { layeredNoise, noise } from '../../base/noise.ts';
import { cells } from '../cells.ts';
import { lay, set } from '../paint.ts';
import { type BallSkin, curvedSeam } from './skin.ts';

const basketSeam = (x: number, y: number, z: number) =>
  Math.min(Math.abs(y), Math.abs(z), Math.abs(Math.abs(Math.acos(clamp(x, -1, 1)) - Math.PI / 2) - 0.72));

export function basketball({ skin = '#ff7a14', shade = '#c24a12', seam = '#2b1712' } = {}): BallSkin {
  const base = linear(skin);
  const dark = linear(shade);
  const line = linear(seam);
  return {
    rough: 0.45,
    mirror: 0.045,
    height(x, y, z, fine) {
      const groove = -0.06 * (1 - smooth(0.012, 0.055, basketSeam(x, y, z)));
      return fine ? groove + 0.0055 * (1 - smooth(0.15, 0.6, cells(x * 21, y * 21, z * 21).near)) : groove;
    },
    paint(s, x, y, z) {
      set(s.colour, base);
      const pebble = s.fine ? cells(x * 21, y * 21, z * 21).near : 0.5;
      lay(s.colour, dark, smooth(0.35, 0.75, pebble) * 0.3 + (layeredNoise(x * 3, y * 3, z * 3) - 0.5) * 0.2);
      lay(s.colour, line, 1 - smooth(0.034, 0.046, basketSeam(x, y, z)));
    },
  };
}

export function tennis({ felt = '#e4f53c', shade = '#b7d51f', seam = '#fbfdf0' } = {}): BallSkin {
  const base = linear(felt);
  const dark = linear(shade);
  const line = linear(seam);
  return {
    rough: 1,
    mirror: 0,
    fluff: 0.5,
    height: (x, y, z) =>
      -0.05 * (1 - smooth(0.03, 0.1, Math.abs(curvedSeam(x, y, z, 1.05)))) +
      0.012 * noise(x * 26, y * 26, z * 26) +
      0.008 * noise(x * 55, y * 55, z * 55),
    paint(s, x, y, z) {
      set(s.colour, base);
      lay(s.colour, dark, noise(x * 30, y * 30, z * 30) * 0.35 + noise(x * 9, y * 9, z * 9) * 0.35);
      const d = Math.abs(curvedSeam(x, y, z, 1.05));
      lay(s.colour, line, 1 - smooth(0.04, 0.06, d));
      if (d < 0.06) s.fluff = 0.1;
    },
  };
}

/** The mark of a table tennis ball: three stars and a bar. Returns how much of a point it covers, from 0 to 1. */
function tableTennisMark(x: number, y: number): number {
  if (y < -0.14 && y > -0.23 && Math.abs(x) < 0.34) return 1;
  let cover = 0;
  for (const cx of [-0.27, 0, 0.27]) {
    const turn = Math.atan2(x - cx, -(y - 0.05)) / (TAU / 5);
    const point = (((turn % 1) + 1.5) % 1) - 0.5;
    const r = 0.125 * lerp(1, 0.46, Math.abs(point) * 2);
    cover = Math.max(cover, 1 - smooth(r - 0.012, r + 0.004, Math.hypot(x - cx, y - 0.05)));
  }
  return cover;
}

export function tableTennis({ skin = '#f6f4ee', mark = '#2a55c8' } = {}): BallSkin {
  const base = linear(skin);
  const ink = linear(mark);
  return {
    rough: 0.42,
    mirror: 0.04,
    wrap: 0.25,
    paint(s, x, y, z) {
      set(s.colour, base);
      if (z > 0 && Math.hypot(x, y) < 0.6) lay(s.colour, ink, tableTennisMark(x, y));
    },
  };
}

/** How much the slanting stitches beside a baseball's seam cover a point, from 0 to 1. */
function stitches(x: number, y: number, toSeam: number): number {
  const d = Math.abs(toSeam);
  if (d >= 0.2) return 0;
  const along = (Math.atan2(y, x) / TAU) * 34 - d * 5;
  const middle = Math.abs(along - Math.floor(along) - 0.5);
  return (1 - smooth(0.17, 0.27, middle)) * smooth(0.02, 0.035, d) * (1 - smooth(0.15, 0.17, d));
}

export function baseball({ skin = '#f6efe0', shade = '#e6d9c0', seam = '#b9a88c', thread = '#e0202a' } = {}): BallSkin {
  const [base, dark, line, stitch] = [skin, shade, seam, thread].map(linear) as [Vec3, Vec3, Vec3, Vec3];
  return {
    rough: 0.55,
    mirror: 0.03,
    height(x, y, z) {
      const d = curvedSeam(x, y, z, 0.95);
      return (
        -0.018 * (1 - smooth(0, 0.03, Math.abs(d))) + 0.03 * stitches(x, y, d) + 0.006 * noise(x * 24, y * 24, z * 24)
      );
    },
    paint(s, x, y, z) {
      set(s.colour, base);
      lay(s.colour, dark, layeredNoise(x * 4, y * 4, z * 4) * 0.35);
      const d = curvedSeam(x, y, z, 0.95);
      lay(s.colour, line, (1 - smooth(0.006, 0.02, Math.abs(d))) * 0.7);
      lay(s.colour, stitch, stitches(x, y, d));
    },
  };
}

/** Eighteen panels in six groups of three. */
export function volleyball({ panels = ['#f7f4ea', '#ffd02e', '#1f6bff'], seam = '#3b4a78' } = {}): BallSkin {
  const colours = panels.map(linear);
  const line = linear(seam);
  // Imagine a cube around the ball. Each face has three strips, at right angles to the strips of the next face.
  const strip = { index: 0, seam: 0 };
  const at = (x: number, y: number, z: number) => {
    const a = [Math.abs(x), Math.abs(y), Math.abs(z)];
    const axis = a[0]! > a[1]! ? (a[0]! > a[2]! ? 0 : 2) : a[1]! > a[2]! ? 1 : 2;
    const top = a[axis]!;
    const across = [y, z, x][axis]! / top;
    const along = [z, x, y][axis]! / top;
    const t = Math.atan(across) / (Math.PI / 4);
    strip.index = t < -1 / 3 ? 0 : t > 1 / 3 ? 2 : 1;
    strip.seam = Math.min(
      Math.abs(Math.abs(t) - 1 / 3),
      1 - Math.abs(t),
      1 - Math.abs(Math.atan(along)) / (Math.PI / 4),
    );
    return strip;
  };
  return {
    rough: 0.4,
    mirror: 0.04,
    height: (x, y, z) => -0.04 * (1 - smooth(0, 0.09, at(x, y, z).seam)),
    paint(s, x, y, z) {
      const p = at(x, y, z);
      set(s.colour, colours[p.index % colours.length]!);
      lay(s.colour, line, (1 - smooth(0.012, 0.035, p.seam)) * 0.8);
    },
  };
}

/** Six slices between two caps, thin and glossy. */
export function beachBall({
  slices = ['#f5161c', '#f7f6f0', '#ffdc2e', '#f7f6f0', '#1f6bff', '#f7f6f0'],
  cap = '#f7f6f0',
} = {}): BallSkin {
  const colours = slices.map(linear);
  const end = linear(cap);
  return {
    rough: 0.12,
    mirror: 0.05,
    wrap: 0.15,
    height: (x, y, z) => {
      const t = (Math.atan2(z, x) / TAU + 1) * colours.length;
      const edge = Math.abs(t - Math.round(t)) * Math.hypot(x, z);
      return Math.abs(y) > 0.95 ? 0 : -0.02 * (1 - smooth(0, 0.05, edge));
    },
    paint(s, x, y, z) {
      set(s.colour, colours[Math.floor((Math.atan2(z, x) / TAU + 1) * colours.length) % colours.length]!);
      lay(s.colour, end, smooth(0.945, 0.957, Math.abs(y)));
    },
  };
}

/** Dimples in staggered rows from pole to pole. */
export function golf({ skin = '#f6f6f2' } = {}): BallSkin {
  const base = linear(skin);
  return {
    rough: 0.16,
    mirror: 0.05,
    height(x, y, z) {
      const rows = 13;
      const row = Math.round((Math.acos(clamp(y, -1, 1)) / Math.PI) * rows);
      const angle = (row / rows) * Math.PI;
      const count = Math.max(1, Math.round(2 * rows * Math.sin(angle)));
      const turn = (Math.atan2(z, x) / TAU) * count + row * 0.5;
      const aside = ((turn - Math.round(turn)) / count) * TAU * Math.sin(angle);
      return -0.05 * (1 - smooth(0.02, 0.1, Math.hypot(Math.acos(clamp(y, -1, 1)) - angle, aside)));
    },
    paint(s) {
      set(s.colour, base);
    },
  };
}
