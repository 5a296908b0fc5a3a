import { linear } from '../../../base/colour.ts';
import { clamp, lerp, smooth, type Vec3 } from '../../../base/maths.ts';
import { numberAt, numberMask } from '../../balls/heavy.ts';
import { common, cut, melt, oval, polygon } from '../../mesh/distance.ts';
import { meshOf } from '../../mesh/skin.ts';
import { glow, inside, lay } from '../../paint.ts';
import type { Part } from '../../renderer/model.ts';
import type { Surface } from '../../surface.ts';
import { BLACK, GLASS } from '../finish.ts';

// The fairing and tail of a racing motorbike. It lies along the x axis, with its nose at +x, and is about 2.1 m long.

const fairing = polygon([
  [0.98, 0.9],
  [0.9, 0.98],
  [0.62, 1.2],
  [0.5, 1.2],
  [0.42, 0.98],
  [0.1, 0.86],
  [-0.1, 0.62],
  [-0.34, 0.44],
  [-0.3, 0.27],
  [0.3, 0.24],
  [0.48, 0.36],
  [0.52, 0.62],
  [0.78, 0.76],
]);
const tail = polygon([
  [-0.12, 0.86],
  [-0.42, 0.84],
  [-0.8, 1],
  [-1.16, 1.1],
  [-1.18, 1.03],
  [-0.74, 0.82],
  [-0.4, 0.66],
  [-0.1, 0.66],
]);

function form(x: number, y: number, z: number): number {
  z = Math.abs(z);
  const half = 0.205 - 0.16 * clamp((x - 0.45) / 0.55) ** 2 - 0.1 * clamp((y - 0.95) / 0.3);
  let d = common(fairing(x, y), z - half, 0.1);
  d = melt(d, oval(x - 0.14, y - 0.98, z, 0.36, 0.17, 0.185), 0.08); // tank
  d = melt(d, common(tail(x, y), z - (0.155 - 0.09 * clamp((-x - 0.5) / 0.65)), 0.06), 0.05);
  return cut(d, oval(x - 0.12, y - 0.5, z - 0.26, 0.2, 0.1, 0.1), 0.03);
}

const WHITE = linear('#f4f5f8');
const SEAT = linear('#20222c');

/** A start number on a white disc. */
function paintNumber(s: Surface, n: number, u: number, v: number, ink: Vec3): void {
  const d = Math.hypot(u, v);
  const soft = Math.max(0.02, s.pixel / 0.095);
  if (d > 1 + soft) return;
  lay(s.colour, WHITE, inside(d - 1, soft));
  lay(s.colour, ink, numberAt(numberMask(n), u / 0.95, v / 0.95));
}

export function bikeBody(colour: string, trim: string, number: number, step: number): Part {
  const second = linear(trim);
  return {
    mesh: meshOf(form, [-1.3, 0.15, -0.3], [1.1, 1.3, 0.3], step),
    material: {
      colour: linear(colour),
      rough: 0.1,
      mirror: 0.05,
      selfLight: 0.22,
      paint(s) {
        const [x, y, z] = s.local;
        const a = Math.abs(z);
        const soft = Math.max(0.006, s.pixel);
        const overBand = y - (0.6 + 0.36 * (x - 0.1));
        if (x > -0.36) {
          if (x < 0.9 && y < 1) lay(s.colour, WHITE, inside(Math.abs(overBand - 0.02) - 0.028, soft));
          lay(s.colour, second, inside(overBand + 0.03, soft));
        }
        if (x > 0.46 && y > 1 && s.normal[1] > 0) {
          const screen = smooth(-soft, soft, y - 1.02 + (x - 0.9) * 0.05) * smooth(0.48, 0.5, x);
          lay(s.colour, GLASS, screen);
          s.rough = 0.04;
          s.mirror = lerp(s.mirror, 0.09, screen);
        }
        if (x > 0.7 && y < 0.985 && y > 0.78) {
          const lamp = Math.hypot((y - 0.89) / 0.05, (a - 0.075) / 0.055);
          lay(s.colour, BLACK, 1 - smooth(1.1, 1.25, lamp));
          glow(s, [1.1, 1.1, 1.1], 1 - smooth(0.7, 0.85, lamp));
        }
        if (x < -0.16 && x > -0.66 && s.normal[1] > 0.25 && y > 0.8) {
          lay(s.colour, SEAT, 1);
          s.rough = 0.7;
          s.mirror = 0.02;
        }
        if (Math.hypot((x - 0.12) / 0.19, (y - 0.5) / 0.09) < 1 && a > 0.12) {
          lay(s.colour, BLACK, 0.92);
          s.mirror = 0.01;
        }
        if (a > 0.1 && x > 0.25 && x < 0.75)
          paintNumber(s, number, (Math.sign(z) * (x - 0.54)) / 0.095, (y - 0.875) / 0.095, second);
      },
    },
  };
}
