import { linear } from '../base/colour.ts';
import { smooth, type Vec3 } from '../base/maths.ts';
import { gridChance, layeredNoise, noise } from '../base/noise.ts';
import { cells } from './cells.ts';
import { bump, dim, lay, line, seenDetail, set } from './paint.ts';
import type { Surface } from './surface.ts';

/** Paints a flat surface. `x` and `z` are metres along it. */
export type Cover = (s: Surface, x: number, z: number) => void;

function finish(s: Surface, rough: number, mirror: number): void {
  s.rough = rough;
  s.mirror = mirror;
}

/** Largest width of a blade of grass near the eye, in samples: wider blades look like worms. */
const BLADE = 5;
const TIP = linear('#b5d268');
const DEEP = linear('#3a7a34');

/** Paints light and dark blades on a lawn. `halvings`: how often the size of the blades is halved. */
function blades(s: Surface, x: number, z: number, halvings: number, strength: number): void {
  const fine = 2 ** halvings;
  const q = noise((x * 70 + noise(x * 9, z * 9) * 3) * fine, z * 26 * fine, 1);
  lay(s.colour, TIP, smooth(0.62, 0.95, q) * 0.45 * strength);
  lay(s.colour, DEEP, smooth(0.42, 0.1, q) * 0.5 * strength);
}
/** Mown grass with stripes from left to right, each `stripe` metres wide (0 for no stripes). */
export function grass({ stripe = 5.5, light = '#7db554', dark = '#5f9d45' } = {}): Cover {
  const [a, b] = [light, dark].map(linear) as [Vec3, Vec3];
  return (s, x, z) => {
    const near = Math.max(0, Math.log2(1 / (70 * BLADE * s.pixel)));
    set(s.colour, a);
    lay(s.colour, b, stripe ? smooth(-0.08, 0.08, Math.sin((z / stripe) * Math.PI)) : 0.4);
    dim(
      s.colour,
      1 +
        (layeredNoise(x * 0.25, z * 0.25, 3, 3) - 0.5) * 0.22 +
        (noise(x * 2.2, z * 2.2) - 0.5) * 0.14 * seenDetail(s, 3) +
        (noise(x * 13, z * 7) - 0.5) * (0.26 / (1 + near)) * seenDetail(s, 14),
    );
    const seen = seenDetail(s, 60);
    if (seen > 0) {
      const halvings = Math.floor(near);
      const finer = near - halvings;
      // Grass near the eye has less contrast, so that it doesn't distract from the game.
      const strength = seen / (1 + near * 0.35);
      blades(s, x, z, halvings, strength * (1 - finer));
      if (finer) blades(s, x, z, halvings + 1, strength * finer);
    }
    finish(s, 1, 0);
  };
}

/** Boards along x. `grain`: how many times finer the wood's pattern is than on real boards. */
export function planks({
  light = '#f0b873',
  dark = '#cf8640',
  width = 0.12,
  length = 1.1,
  gap = 0.35,
  gloss = 0.14,
  grain = 1,
} = {}): Cover {
  const a = linear(light);
  const b = linear(dark);
  return (s, x, z) => {
    const row = Math.floor(z / width);
    const shifted = x + gridChance(row, 7, 1) * length;
    const board = Math.floor(shifted / length);
    const own = gridChance(row, board, 5);
    const u = x * grain + own * 50;
    const v = z * grain;
    set(s.colour, a);
    lay(s.colour, b, own * 0.55);
    const fibre = layeredNoise(u * 1.3, v * 26, own * 9, 3);
    const ring = Math.abs(Math.sin((v * 22 + layeredNoise(u * 1.1, v * 5, own * 7, 2) * 7) * 2.2));
    lay(s.colour, b, (smooth(0.35, 0.75, fibre) * 0.55 + (1 - ring) * 0.3) * seenDetail(s, 18 * grain));
    const across = Math.min(z - row * width, (row + 1) * width - z);
    const along = Math.min(shifted - board * length, (board + 1) * length - shifted);
    dim(s.colour, 1 - gap * line(Math.min(across, along), 0.006 / grain, s.pixel));
    finish(s, gloss, 0.045);
  };
}

/** One solid block of wood with its grain along x. */
export function timber({ light = '#b5682f', dark = '#7a3a17', grain = 1, gloss = 0.18 } = {}) {
  const a = linear(light);
  const b = linear(dark);
  return (s: Surface, x: number, y: number, z: number): void => {
    set(s.colour, a);
    const fibre = layeredNoise(x * 1.5 * grain, z * 14 * grain, y * 14 * grain, 4);
    const bent = layeredNoise(x * 1.2 * grain, z * 4 * grain, y * 4 * grain, 2) * 9;
    const ring = Math.abs(Math.sin((z + y) * 30 * grain + bent));
    lay(s.colour, b, smooth(0.35, 0.7, fibre) * 0.6 + (1 - ring) * 0.25);
    finish(s, gloss, 0.045);
  };
}

export function felt({ colour = '#17915a', grain = 1 } = {}): Cover {
  const base = linear(colour);
  return (s, x, z) => {
    set(s.colour, base);
    const u = x * grain;
    const v = z * grain;
    const fibres = seenDetail(s, 60 * grain);
    dim(
      s.colour,
      1 +
        (layeredNoise(u * 3, v * 3, 2, 3) - 0.5) * 0.12 +
        (noise(u * 90, v * 90) - 0.5) * 0.22 * fibres +
        (noise(u * 30, v * 110) - 0.5) * 0.12 * fibres,
    );
    finish(s, 1, 0);
  };
}

/** `crease`: depth of the leather's creases, from 0 (smooth) to 1. */
export function leather({ colour = '#8e2f26', grain = 1, crease = 1 } = {}): Cover {
  const base = linear(colour);
  const k = 42 * grain;
  return (s, x, z) => {
    set(s.colour, base);
    const seen = seenDetail(s, 40 * grain) * crease;
    if (seen > 0) {
      const cell = cells(x * k, z * k, 1.5);
      dim(s.colour, 1 - 0.35 * smooth(0.25, 0, cell.next - cell.near) * seen);
    }
    dim(s.colour, 0.94 + layeredNoise(x * 5 * grain, z * 5 * grain, 1, 3) * 0.12);
    if (seen > 0) {
      const height = (a: number, b: number) => {
        const c = cells(a * k, b * k, 1.5);
        return (smooth(0, 0.35, c.next - c.near) * 0.012 * seen) / grain;
      };
      bump(s, height, x, z, 0.004 / grain);
    }
    finish(s, 0.38, 0.04);
  };
}

export function marble({ colour = '#f4f2ee', vein = '#8d93a8', cloud = '#d9cdb8', grain = 1 } = {}): Cover {
  const [base, dark, warm] = [colour, vein, cloud].map(linear) as [Vec3, Vec3, Vec3];
  return (s, x, z) => {
    x *= grain;
    z *= grain;
    set(s.colour, base);
    const w = layeredNoise(x * 1.4, z * 1.4, 1, 4);
    const large = Math.abs(layeredNoise(x * 1.1 + w * 2.2, z * 1.1 - w * 1.8, 4, 5) - 0.5);
    const small = Math.abs(layeredNoise(x * 2.6 - w * 2, z * 2.6 + w, 9, 4) - 0.5);
    lay(s.colour, warm, smooth(0.4, 0.7, w) * 0.35);
    lay(s.colour, dark, (1 - smooth(0, 0.07, large)) ** 2 * 0.75 + (1 - smooth(0, 0.03, small)) ** 2 * 0.3);
    finish(s, 0.06, 0.05);
  };
}

const WHITE: Vec3 = [1, 1, 1];
/** Ice with the curved scratches of skates. */
export function ice({ light = '#dff4ff', dark = '#a9dcf7', grain = 1 } = {}): Cover {
  const a = linear(light);
  const b = linear(dark);
  return (s, x, z) => {
    x *= grain;
    z *= grain;
    set(s.colour, a);
    lay(s.colour, b, smooth(0.35, 0.75, layeredNoise(x * 1.2, z * 1.2, 2, 4)) * 0.7);
    let scratch = 0;
    for (let i = 0; i < 7; i++) {
      const turn = i * 1.3 + 0.4;
      const u = x * Math.cos(turn) + z * Math.sin(turn);
      const v = -x * Math.sin(turn) + z * Math.cos(turn);
      const r = Math.hypot(u - 3 + i * 0.3, v) % 0.9;
      scratch = Math.max(
        scratch,
        line(r - 0.45, 0.006, s.pixel * grain) * smooth(0.4, 0.7, noise(u * 1.5, v * 1.5, i)),
      );
    }
    lay(s.colour, WHITE, scratch * 0.8);
    finish(s, 0.1, 0.05);
  };
}

/** The smooth painted floor of a sports hall. */
export function lacquer({ colour = '#c8323c' } = {}): Cover {
  const base = linear(colour);
  return (s, x, z) => {
    set(s.colour, base);
    dim(s.colour, 0.95 + noise(x * 60, z * 60) * 0.07);
    finish(s, 0.25, 0.04);
  };
}
