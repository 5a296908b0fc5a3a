import { linear } from '../../base/colour.ts';
import { lerp, smooth, type Vec3 } from '../../base/maths.ts';
import { limb, melt, oval } from '../mesh/distance.ts';
import { meshOf } from '../mesh/skin.ts';
import { inside, lay } from '../paint.ts';
import type { Part } from '../renderer/model.ts';
import type { Material } from '../surface.ts';
import { GLASS } from './finish.ts';

// A rider crouched over the tank of the motorbike: one smooth body, coloured by where on it a point lies.

const HIP: Vec3 = [-0.4, 1.06, 0];
const CHEST: Vec3 = [0.06, 1.33, 0];
const SHOULDER: Vec3 = [0.14, 1.39, 0.2];
const ELBOW: Vec3 = [0.3, 1.08, 0.38];
const HAND: Vec3 = [0.49, 1.08, 0.27];
const THIGH: Vec3 = [-0.36, 1.02, 0.12];
const KNEE: Vec3 = [0.1, 0.84, 0.32];
const ANKLE: Vec3 = [-0.28, 0.5, 0.25];
const TOE: Vec3 = [-0.1, 0.43, 0.25];

function form(x: number, y: number, z: number): number {
  const a = Math.abs(z);
  let d = limb(x, y, z, HIP, CHEST, 0.185, 0.205);
  d = melt(d, limb(x, y, a, [0.09, 1.37, 0.02], SHOULDER, 0.13, 0.115), 0.08);
  d = melt(d, limb(x, y, a, SHOULDER, ELBOW, 0.105, 0.078), 0.05);
  d = melt(d, limb(x, y, a, ELBOW, HAND, 0.078, 0.065), 0.03);
  d = melt(d, limb(x, y, a, THIGH, KNEE, 0.135, 0.095), 0.07);
  d = melt(d, limb(x, y, a, KNEE, ANKLE, 0.095, 0.075), 0.03);
  d = melt(d, limb(x, y, a, ANKLE, TOE, 0.08, 0.068), 0.03);
  return melt(d, limb(x, y, z, [-0.2, 1.38, 0], [0.1, 1.52, 0], 0.07, 0.1), 0.14);
}

const BOOT = linear('#20222c');
function suitMaterial(suit: string, accent: string): Material {
  const stripe = linear(accent);
  return {
    colour: linear(suit),
    rough: 0.38,
    mirror: 0.035,
    selfLight: 0.06,
    paint(s) {
      const [x, y, z] = s.local;
      const a = Math.abs(z);
      const soft = Math.max(0.006, s.pixel);
      const arm = Math.min(limb(x, y, a, SHOULDER, ELBOW, 0.1), limb(x, y, a, ELBOW, HAND, 0.07));
      const onArm = a > 0.2 && arm < limb(x, y, z, HIP, CHEST, 0.19);
      if (onArm) lay(s.colour, stripe, inside(Math.abs(a - 0.3) - 0.035, soft));
      else if (y > 0.98 && a < 0.3) lay(s.colour, stripe, inside(Math.abs(a - 0.155) - 0.045, soft));
      if (!onArm && a > 0.15 && y < 1.04 && limb(x, y, a, THIGH, KNEE, 0.12) < 0.03)
        lay(s.colour, stripe, inside(Math.abs(y - 0.93 + (x + 0.1) * 0.3) - 0.04, soft));
      if (y < 0.8 && x < 0.1) lay(s.colour, BOOT, inside(y - 0.66, soft));
      if (x > 0.3 && y < 1.25 && a > 0.15) lay(s.colour, BOOT, smooth(-soft, soft, x - 0.4));
      if (Math.hypot(x - 0.12, y - 0.84) < 0.085 && a > 0.36) lay(s.colour, BOOT, 0.9);
    },
  };
}

const HEAD = [0.33, 1.64] as const;
const WHITE = linear('#f4f5f8');
function helmet(colour: string, accent: string): Part {
  const stripe = linear(accent);
  const shell = (x: number, y: number, z: number) => {
    x -= HEAD[0];
    y -= HEAD[1];
    const d = melt(oval(x, y, z, 0.245, 0.235, 0.215), oval(x - 0.12, y + 0.12, z, 0.17, 0.12, 0.15), 0.08);
    return melt(d, oval(x + 0.2, y - 0.05, z, 0.12, 0.08, 0.12), 0.1);
  };
  return {
    mesh: meshOf(shell, [-0.1, 1.36, -0.3], [0.7, 2, 0.3], 0.022),
    material: {
      colour: linear(colour),
      rough: 0.06,
      mirror: 0.06,
      paint(s) {
        const x = s.local[0] - HEAD[0];
        const y = s.local[1] - HEAD[1];
        const a = Math.abs(s.local[2]);
        const soft = Math.max(0.006, s.pixel);
        const visor = Math.max(Math.abs(y - 0.015 - x * 0.12) - 0.082 + Math.max(0, 0.06 - x) * 0.5, 0.03 - x);
        if (a < 0.055 && y > 0) lay(s.colour, WHITE, inside(a - 0.045, soft));
        if (y > 0.03) lay(s.colour, stripe, inside(Math.abs(a - 0.085) - 0.02, soft));
        lay(s.colour, WHITE, inside(visor - 0.02, soft));
        const cover = inside(visor, soft);
        lay(s.colour, GLASS, cover);
        s.mirror = lerp(s.mirror, 0.14, cover);
      },
    },
  };
}

export interface RiderLook {
  suit?: string;
  /** Stripes of the suit, and the helmet unless it has its own colour. */
  accent?: string;
  helmet?: string;
}

export const riderParts = (
  { suit = '#f4f5f8', accent = '#1e5bff', helmet: head = accent }: RiderLook,
  bike: string,
  step: number,
): Part[] => [
  { mesh: meshOf(form, [-0.68, 0.3, -0.56], [0.66, 1.72, 0.56], step * 1.15), material: suitMaterial(suit, accent) },
  helmet(head, bike),
];
