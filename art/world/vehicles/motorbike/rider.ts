import { linear } from '../../../base/colour.ts';
import { clamp, lerp, smooth, type Vec3 } from '../../../base/maths.ts';
import { numberAt, numberMask } from '../../balls/heavy.ts';
import { cut, limb, melt, oval } from '../../mesh/distance.ts';
import { meshOf } from '../../mesh/skin.ts';
import { cycle, dim, inside, lay } from '../../paint.ts';
import type { Part } from '../../renderer/model.ts';
import type { Material, Surface } from '../../surface.ts';
import { GLASS } from '../finish.ts';

// A rider who crouches over the tank of the motorbike, with leather suit, boots, gloves and helmet. Most games show the
// rider from behind.

const HIP: Vec3 = [-0.42, 1.03, 0];
const WAIST: Vec3 = [-0.27, 1.15, 0];
const CHEST: Vec3 = [0.02, 1.35, 0];
const SHOULDER: Vec3 = [0.1, 1.41, 0.235];
const ELBOW: Vec3 = [0.08, 1.09, 0.395];
const WRIST: Vec3 = [0.37, 1.17, 0.455];
const GRIP: Vec3 = [0.46, 1.19, 0.465];
const THIGH: Vec3 = [-0.38, 1, 0.1];
const KNEE: Vec3 = [0.08, 0.85, 0.3];
const ANKLE: Vec3 = [-0.3, 0.53, 0.235];
const TOE: Vec3 = [-0.08, 0.44, 0.26];

/** How far up the back a point is: 0 at the hips, 1 between the shoulders. */
function alongSpine(x: number, y: number): number {
  const ux = CHEST[0] - HIP[0];
  const uy = CHEST[1] - HIP[1];
  return ((x - HIP[0]) * ux + (y - HIP[1]) * uy) / (ux * ux + uy * uy);
}

function jacket(x: number, y: number, z: number): number {
  const a = Math.abs(z);
  let d = limb(x, y, z * 0.86, HIP, WAIST, 0.15, 0.135);
  d = melt(d, limb(x, y, z * 0.74, WAIST, CHEST, 0.13, 0.175), 0.12);
  d = melt(d, limb(x, y, a, [0.07, 1.39, 0.04], SHOULDER, 0.13, 0.118), 0.08);
  d = melt(d, limb(x, y, a, SHOULDER, ELBOW, 0.108, 0.082), 0.05);
  d = melt(d, limb(x, y, a, ELBOW, WRIST, 0.084, 0.062), 0.03);
  d = melt(d, limb(x, y, z, [-0.1, 1.45, 0], [0.1, 1.56, 0], 0.06, 0.095), 0.07); // hump behind the neck
  const spine = 0.012 * smooth(0.06, 0, a) * smooth(0.9, 0.6, alongSpine(x, y));
  return d + spine;
}

function trousers(x: number, y: number, z: number): number {
  const a = Math.abs(z);
  const seat = limb(x, y, a, [HIP[0] - 0.01, HIP[1] - 0.02, 0.075], THIGH, 0.135, 0.135);
  let d = melt(seat, limb(x, y, a, THIGH, KNEE, 0.128, 0.098), 0.06);
  d = melt(d, limb(x, y, a, KNEE, ANKLE, 0.1, 0.07), 0.03);
  return cut(d, a - 0.006, 0.05);
}

function boot(x: number, y: number, z: number): number {
  const shaft = limb(x, y, z, [-0.18, 0.63, 0.255], ANKLE, 0.099, 0.088);
  const foot = limb(x, y, z, [ANKLE[0] - 0.02, ANKLE[1] - 0.06, ANKLE[2]], TOE, 0.078, 0.066);
  return melt(shaft, foot, 0.05);
}

/** A fist around the grip: back of the hand, four fingers, cuff. */
function glove(x: number, y: number, z: number): number {
  let d = limb(x, y, z, WRIST, GRIP, 0.068, 0.062);
  for (let finger = 0; finger < 4; finger++) {
    const across = GRIP[2] - 0.06 + finger * 0.038;
    d = melt(d, limb(x, y, z, [0.465, 1.215, across], [0.535, 1.17, across], 0.028), 0.014);
  }
  return d;
}

const DARK = linear('#262a3a');
const WHITE = linear('#f6f7fa');

/** Paints a dull dark panel on the bright leather. */
function panel(s: Surface, cover: number): void {
  lay(s.colour, DARK, cover);
  s.mirror *= 1 - cover;
  s.rough = lerp(s.rough, 0.9, clamp(cover));
}

/** Paints the ribs of the stretch panels, which let a leather suit bend. */
const rib = (s: Surface, at: number) =>
  dim(s.colour, 1 - 0.45 * smooth(0.2, 0.45, Math.abs(cycle(at, 0.034))) * clamp(1.6 - s.pixel * 70));

function jacketMaterial(suit: string, accent: string, number: number): Material {
  const main = linear(suit);
  const second = linear(accent);
  const mask = numberMask(number);
  const digits = main[1] < 0.2 ? WHITE : second;
  return {
    colour: main,
    rough: 0.34,
    mirror: 0.035,
    selfLight: 0.07,
    paint(s) {
      const [x, y, z] = s.local;
      const a = Math.abs(z);
      const soft = Math.max(0.006, s.pixel);
      const t = alongSpine(x, y);
      const upper = limb(x, y, a, SHOULDER, ELBOW, 0.1, 0.08);
      const lower = limb(x, y, a, ELBOW, WRIST, 0.08, 0.06);
      if (a > 0.2 && Math.min(upper, lower) < 0.03 && (a > 0.3 || t < 0.8)) {
        // Sleeve: the accent colour outside, a white band around the upper arm, a dark pad on the elbow.
        lay(s.colour, second, 1);
        const down = (SHOULDER[1] - y) / (SHOULDER[1] - ELBOW[1]);
        if (upper < lower) lay(s.colour, main, inside(Math.abs(down - 0.42) - 0.13, soft * 4));
        else lay(s.colour, main, smooth(0.12, 0.12 + soft * 3, (x - ELBOW[0]) / (WRIST[0] - ELBOW[0])));
        return;
      }
      // Back: a yoke in the accent colour, dark sides that make the waist look narrow, and ribs above the belt.
      const flank = a - lerp(0.085, 0.205, smooth(0.1, 0.85, t));
      panel(s, smooth(-soft, soft, flank) * smooth(0.9, 0.86, t));
      lay(s.colour, second, inside(Math.abs(flank + 0.012) - 0.014, soft) * smooth(0.92, 0.88, t));
      lay(s.colour, second, smooth(-soft * 2, soft * 2, t - 0.93 + a * 0.55));
      if (t < 0.2) {
        panel(s, smooth(0.2, 0.18, t));
        rib(s, t * 0.5);
      }
      if (s.normal[0] < 0.2) lay(s.colour, digits, numberAt(mask, z / 0.15, (t - 0.56) / 0.3));
    },
  };
}

function trouserMaterial(suit: string, accent: string): Material {
  const main = linear(suit);
  const second = linear(accent);
  return {
    colour: main,
    rough: 0.36,
    mirror: 0.035,
    selfLight: 0.07,
    paint(s) {
      const [x, y, z] = s.local;
      const a = Math.abs(z);
      const soft = Math.max(0.006, s.pixel);
      panel(s, inside(a - 0.1 - clamp((y - 0.92) * 0.55), soft) * smooth(-0.2, -0.24, x)); // seat
      if (a > 0.13) lay(s.colour, second, inside(Math.abs(y - 0.965 + (x + 0.2) * 0.34) - 0.034, soft));
      if (Math.hypot(x - 0.1, y - 0.85) < 0.09 && a > 0.32) panel(s, 0.95);
    },
  };
}

const gloveMaterial = (accent: string): Material => ({
  colour: linear(accent),
  rough: 0.4,
  mirror: 0.03,
  selfLight: 0.08,
  paint: (s) => panel(s, smooth(0.45, 0.46, s.local[0]) + smooth(0.39, 0.38, s.local[0])),
});

function bootMaterial(colour: string): Material {
  const second = linear(colour);
  return {
    colour: DARK,
    rough: 0.28,
    mirror: 0.04,
    paint(s) {
      const [x, y] = s.local;
      const soft = Math.max(0.006, s.pixel);
      const down = y - 0.5 - (x + 0.3) * 0.2;
      lay(s.colour, second, inside(Math.abs(down - 0.085) - 0.03, soft));
      lay(s.colour, WHITE, inside(Math.abs(y - 0.415 + (x + 0.1) * 0.12) - 0.012, soft) * 0.8); // edge of the sole
    },
  };
}

const HEAD = [0.3, 1.65] as const;

function shell(x: number, y: number, z: number): number {
  x -= HEAD[0];
  y -= HEAD[1];
  const d = melt(oval(x, y, z, 0.25, 0.235, 0.215), oval(x - 0.12, y + 0.12, z, 0.17, 0.12, 0.15), 0.08);
  return melt(d, oval(x + 0.215, y - 0.03, z, 0.085, 0.03, 0.125), 0.035); // spoiler
}

function helmetMaterial(colour: string, accent: string): Material {
  const base = linear(colour);
  const second = linear(accent);
  return {
    colour: base,
    rough: 0.1,
    mirror: 0.045,
    // Yellow needs a little more glow, because it looks like mustard in the shade.
    selfLight: base[0] > 0.7 && base[1] > 0.4 && base[2] < 0.4 ? 0.26 : 0.08,
    paint(s) {
      const x = s.local[0] - HEAD[0];
      const y = s.local[1] - HEAD[1];
      const a = Math.abs(s.local[2]);
      const soft = Math.max(0.006, s.pixel);
      // A broad band over the top of the helmet between two white lines, and a dark spoiler.
      lay(s.colour, WHITE, inside(a - 0.088, soft));
      lay(s.colour, second, inside(a - 0.062, soft));
      if (x < -0.1) panel(s, inside(Math.abs(y - 0.02) - 0.026, soft) * inside(a - 0.13, soft));
      lay(s.colour, DARK, inside(y + 0.17, soft));
      const visor = Math.max(Math.abs(y - 0.015 - x * 0.12) - 0.082 + Math.max(0, 0.06 - x) * 0.5, 0.03 - x);
      lay(s.colour, DARK, inside(visor - 0.02, soft));
      const cover = inside(visor, soft);
      lay(s.colour, GLASS, cover);
      s.mirror = lerp(s.mirror, 0.14, cover);
    },
  };
}

export interface RiderLook {
  suit?: string;
  /** Colour of the yoke, the sleeves and the stripes. */
  accent?: string;
  helmet?: string;
}

export function riderParts(look: RiderLook, bike: string, number: number, step: number): Part[] {
  const { suit = '#f4f5f8', accent = '#1e5bff', helmet = accent } = look;
  const both = (form: typeof boot, low: Vec3, high: Vec3, fine: number, material: Material): Part[] =>
    [1, -1].map((side) => ({
      mesh: meshOf(
        (x, y, z) => form(x, y, z * side),
        side > 0 ? low : [low[0], low[1], -high[2]],
        side > 0 ? high : [high[0], high[1], -low[2]],
        step * fine,
      ),
      material,
    }));
  return [
    {
      mesh: meshOf(jacket, [-0.66, 0.8, -0.56], [0.5, 1.72, 0.56], step),
      material: jacketMaterial(suit, accent, number),
    },
    { mesh: meshOf(trousers, [-0.62, 0.42, -0.46], [0.24, 1.2, 0.46], step), material: trouserMaterial(suit, accent) },
    ...both(boot, [-0.46, 0.32, 0.1], [0.04, 0.78, 0.4], 0.8, bootMaterial(accent)),
    ...both(glove, [0.26, 1.06, 0.34], [0.6, 1.3, 0.58], 0.55, gloveMaterial(accent)),
    { mesh: meshOf(shell, [-0.08, 1.36, -0.3], [0.66, 1.96, 0.3], step * 0.9), material: helmetMaterial(helmet, bike) },
  ];
}
