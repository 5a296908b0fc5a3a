import { smooth, type Vec3 } from '../base/maths.ts';
import type { Light } from './light.ts';
import type { Surface } from './surface.ts';

// Computes the colour of a surface from its own colour, the light and its reflections, and adjusts it for the picture.

/** Light that a surface reflects from one direction. Roughness blurs the reflection. */
function mirrored(l: Light, x: number, y: number, z: number, rough: number, out: Vec3): void {
  const soft = 0.05 + rough * 0.9;
  const t = smooth(-soft, soft, y);
  const up = y <= 0 ? 0 : y ** 0.6;
  const under = 1 - 0.65 * smooth(0.1, 0.9, -y); // the floor right below lies in shadow
  for (let k = 0; k < 3; k++) {
    const ground = l.seenBelow[k]! * under;
    out[k] = ground + (l.seenHorizon[k]! + (l.seenAbove[k]! - l.seenHorizon[k]!) * up - ground) * t;
  }
  const w = l.window;
  if (x * w.from[0] + y * w.from[1] + z * w.from[2] > 0) {
    const a = (x * l.windowRight[0] + y * l.windowRight[1] + z * l.windowRight[2]) / w.w;
    const b = (x * l.windowUp[0] + y * l.windowUp[1] + z * l.windowUp[2]) / w.h;
    const edge = 0.12 + rough * 3;
    const m =
      (1 - smooth(1 - edge * 0.5, 1 + edge, Math.sqrt(Math.sqrt(a * a * a * a + b * b * b * b)))) /
      (1 + rough * rough * 30);
    if (m > 0) for (let k = 0; k < 3; k++) out[k]! += w.colour[k]! * m;
  }
  if (x * l.strip[0] + y * l.strip[1] + z * l.strip[2] > 0) {
    const a = Math.abs(x * l.stripRight[0] + y * l.stripRight[1] + z * l.stripRight[2]);
    const m =
      ((1 - smooth(0.07, 0.11 + rough * 0.5, a)) * smooth(-0.35, -0.1, y) * (1 - smooth(0.6, 0.85, y))) /
      (1 + rough * 4);
    for (let k = 0; k < 3; k++) out[k]! += l.seenHorizon[k]! * 2.6 * m;
  }
}

/** Two bright upright panels that metal reflects at any height. Their bright and dark bands look like metal. */
function metalCards(l: Light, x: number, z: number, rough: number): number {
  const side = Math.hypot(x, z) || 1e-6;
  const { from } = l.window;
  const left = (x * from[0] + z * from[2]) / side / Math.hypot(from[0], from[2]);
  const right = (x * l.strip[0] + z * l.strip[2]) / side / Math.hypot(l.strip[0], l.strip[2]);
  const bands =
    0.16 +
    1.15 * smooth(0.78, 0.9 + rough * 0.2, left) * (1 - 0.75 * smooth(0.975, 0.99, left)) +
    0.9 * smooth(0.9, 0.96 + rough * 0.1, right);
  return bands * Math.min(1, side * 1.6);
}

const seen: Vec3 = [0, 0, 0];
/**
 * Colour that the eye sees on a surface. `sun` is the sunlight that arrives, reduced by its angle. `sky` is the soft
 * light. `open` is the share of the sky that nothing hides from the surface.
 */
export function shade(l: Light, s: Surface, sun: number, sky: Vec3, open: number, out: Vec3): void {
  const n = s.normal;
  const v = s.view;
  const facing = n[0] * v[0] + n[1] * v[1] + n[2] * v[2];
  const towards = Math.max(0, facing);
  const { colour, metal, mirror } = s;
  const solid = 1 - metal;
  const fill = l.fill * towards * towards * (0.3 + 0.7 * open);
  for (let k = 0; k < 3; k++) out[k] = colour[k]! * (l.sun.colour[k]! * sun + sky[k]! + fill) * (solid + 0.2 * metal);
  if (mirror > 0) {
    const rx = 2 * facing * n[0] - v[0];
    const rz = 2 * facing * n[2] - v[2];
    mirrored(l, rx, 2 * facing * n[1] - v[1], rz, s.rough, seen);
    if (metal > 0.4) {
      const cards = metalCards(l, rx, rz, s.rough) * metal;
      for (let k = 0; k < 3; k++) seen[k] = seen[k]! * 0.8 + cards;
    }
    const g = 1 - towards;
    const rim = g * g * g * g * g * (1 - s.rough) * s.rimMirror;
    const strength = (open > 0.999 ? 1 : Math.sqrt(open)) * (metal ? 1.25 : seen[0] > 1.2 ? 1 : 0.55);
    for (let k = 0; k < 3; k++) {
      const base = metal ? colour[k]! * metal + mirror * solid : mirror;
      out[k]! += seen[k]! * (base + (1 - base) * rim) * strength;
    }
  }
  for (let k = 0; k < 3; k++) out[k]! += s.glow[k]!;
}

/** Adds a little saturation, and darkens tones above 0.7 without changing their hue much: nothing is overexposed. */
export function tone(c: Vec3): void {
  const grey = 0.3 * c[0] + 0.6 * c[1] + 0.1 * c[2];
  for (let k = 0; k < 3; k++) {
    c[k] = Math.max(0, grey + (c[k]! - grey) * 1.16);
  }
  const top = Math.max(c[0], c[1], c[2]);
  if (top <= 0.7) return;
  const target = 0.7 + 0.3 * (1 - Math.exp(-(top - 0.7) / 0.34));
  const towardsWhite = Math.min(1, (top - 0.7) * 0.16);
  for (let k = 0; k < 3; k++) {
    const v = (c[k]! * target) / top;
    c[k] = v + (target - v) * towardsWhite;
  }
}
