import { cross, smooth, unit3, type Vec3 } from '../base/maths.ts';
import type { Surface } from './surface.ts';

// The one light of the collection: a warm sun from the upper left, blue sky, the ground's colour from below.
// Halls, nights and neon change its colours and strength, never its side.

interface Plan {
  /** Its `size` is the width of the disc: soft edges of shadows. */
  sun: { from: Vec3; colour: Vec3; size: number };
  /** A weak light from the viewer that rounds every form. */
  fill: number;
  /** Light that arrives from above, the horizon and the ground. */
  above: Vec3;
  horizon: Vec3;
  below: Vec3;
  /** What shiny things see there. */
  seenAbove: Vec3;
  seenHorizon: Vec3;
  seenBelow: Vec3;
  /** The soft-cornered window that makes the one highlight. */
  window: { from: Vec3; colour: Vec3; w: number; h: number };
}

export interface Light extends Plan {
  windowRight: Vec3;
  windowUp: Vec3;
  /** A tall strip on the right: the second highlight of metal, a thin rim on gloss. */
  strip: Vec3;
  stripRight: Vec3;
}

function light(plan: Plan): Light {
  const from = unit3(plan.window.from);
  const windowRight = unit3(cross([0, 1, 0], from));
  const strip = unit3([0.84, 0.1, -0.46]);
  return {
    ...plan,
    sun: { ...plan.sun, from: unit3(plan.sun.from) },
    window: { ...plan.window, from },
    windowRight,
    windowUp: cross(from, windowRight),
    strip,
    stripRight: unit3(cross([0, 1, 0], strip)),
  };
}

const day: Plan = {
  fill: 0.3,
  sun: { from: [-0.58, 0.7, 0.54], colour: [1.06, 0.94, 0.76], size: 0.08 },
  above: [0.14, 0.24, 0.5],
  horizon: [0.25, 0.32, 0.46],
  below: [0.17, 0.15, 0.14],
  seenBelow: [0.12, 0.13, 0.17],
  seenHorizon: [0.95, 0.98, 1],
  seenAbove: [0.28, 0.5, 0.92],
  window: { from: [-0.8, 0.78, 0.1], colour: [24, 23.4, 22.4], w: 0.34, h: 0.27 },
};

export const DAY = light(day);
/** Day for vehicles: the window is one long card overhead, which draws a streak along shoulders and bonnets. */
export const COAT = light({ ...day, window: { from: [-0.34, 0.92, 0.16], colour: [9, 8.9, 8.6], w: 0.95, h: 0.12 } });
export const HALL = light({
  ...day,
  sun: { from: [-0.4, 0.92, 0.36], colour: [0.92, 0.86, 0.76], size: 0.22 },
  above: [0.42, 0.42, 0.48],
  horizon: [0.38, 0.38, 0.46],
  below: [0.24, 0.2, 0.17],
  seenHorizon: [0.55, 0.55, 0.62],
  seenAbove: [0.5, 0.5, 0.6],
});
export const NIGHT = light({
  ...day,
  sun: { from: [-0.55, 0.8, 0.5], colour: [0.95, 0.98, 1.02], size: 0.16 },
  above: [0.15, 0.2, 0.42],
  horizon: [0.16, 0.19, 0.4],
  below: [0.1, 0.13, 0.14],
  seenHorizon: [0.25, 0.3, 0.6],
  seenAbove: [0.05, 0.08, 0.25],
});
export const NEON = light({
  ...day,
  fill: 0.22,
  sun: { from: [-0.5, 0.85, 0.4], colour: [0.5, 0.52, 0.66], size: 0.25 },
  above: [0.16, 0.13, 0.36],
  horizon: [0.2, 0.12, 0.34],
  below: [0.1, 0.05, 0.16],
  seenBelow: [0.06, 0.03, 0.12],
  seenHorizon: [0.5, 0.25, 0.8],
  seenAbove: [0.08, 0.06, 0.25],
});

/** Turns a direction about the vertical. */
const turnAbout = (d: Vec3, angle: number): Vec3 => [
  d[0] * Math.cos(angle) + d[2] * Math.sin(angle),
  d[1],
  -d[0] * Math.sin(angle) + d[2] * Math.cos(angle),
];

/** The same light gone round with the camera, so that every view of a thing is lit alike. */
export function turnLight(l: Light, angle: number): Light {
  if (!angle) return l;
  const turn = (d: Vec3) => turnAbout(d, angle);
  return {
    ...l,
    sun: { ...l.sun, from: turn(l.sun.from) },
    window: { ...l.window, from: turn(l.window.from) },
    windowRight: turn(l.windowRight),
    windowUp: turn(l.windowUp),
    strip: turn(l.strip),
    stripRight: turn(l.stripRight),
  };
}

/** Colour of the sky at a height from 0 (horizon) to 1 (straight up). */
export function skyColour(l: Light, height: number): Vec3 {
  const t = Math.sqrt(Math.min(1, Math.max(0, height)));
  return [0, 1, 2].map((k) => l.horizon[k]! + (l.above[k]! - l.horizon[k]!) * t) as Vec3;
}

/** Soft light on an open point of open ground, by how far its normal points up: for balls, which need no shadow maps. */
export function openLight(l: Light, up: number, out: Vec3): void {
  const t = 0.5 + 0.5 * up;
  const s = Math.sqrt(t) * 0.8;
  for (let k = 0; k < 3; k++) out[k] = (l.horizon[k]! + (l.above[k]! - l.horizon[k]!) * s) * t + l.below[k]! * (1 - t);
}

/** What a mirror sees in a direction; roughness blurs it. */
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

/** Two upright cards that metal sees at any height: bright and dark bands make it read as metal. */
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
/** Colour a surface sends to the eye. `sun`: sunlight arriving, its angle counted in; `sky`: soft light; `open`: share of the sky it sees. */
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

/** A little more saturation, then a soft shoulder above 0.7 that keeps the hue: nothing burns out. */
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
