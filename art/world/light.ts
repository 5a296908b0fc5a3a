import { cross, unit3, type Vec3 } from '../base/maths.ts';

// All pictures have the same light: a warm sun from the upper left, a blue sky, and the ground's colour from below.
// Halls, nights and neon change the colours and strength of the light, never its direction.

interface Plan {
  /** `size` is the width of the sun's disc: the wider it is, the softer are the edges of shadows. */
  sun: { from: Vec3; colour: Vec3; size: number };
  /** A weak light from the viewer that makes forms look rounder. */
  fill: number;
  /** Light that arrives from above, the horizon and the ground. */
  above: Vec3;
  horizon: Vec3;
  below: Vec3;
  /** Colours that shiny things reflect from above, from the horizon and from below. */
  seenAbove: Vec3;
  seenHorizon: Vec3;
  seenBelow: Vec3;
  /** A bright window with soft corners. Its reflection is the main highlight of shiny things. */
  window: { from: Vec3; colour: Vec3; w: number; h: number };
}

export interface Light extends Plan {
  windowRight: Vec3;
  windowUp: Vec3;
  /** A tall strip of light on the right. It makes the second highlight of metal, and a thin rim on glossy things. */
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
/** Daylight for vehicles: the window is one long panel overhead, whose reflection is a streak along the bodywork. */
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

/** Turns a direction about the vertical axis. */
const turnAbout = (d: Vec3, angle: number): Vec3 => [
  d[0] * Math.cos(angle) + d[2] * Math.sin(angle),
  d[1],
  -d[0] * Math.sin(angle) + d[2] * Math.cos(angle),
];

/** The same light, turned with the camera, so that a thing is lit equally in every view. */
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

/**
 * Soft light at a point of open ground that nothing shades. `up`: how far its normal points up, from −1 to 1.
 * Balls use it, because they need no shadow maps.
 */
export function openLight(l: Light, up: number, out: Vec3): void {
  const t = 0.5 + 0.5 * up;
  const s = Math.sqrt(t) * 0.8;
  for (let k = 0; k < 3; k++) out[k] = (l.horizon[k]! + (l.above[k]! - l.horizon[k]!) * s) * t + l.below[k]! * (1 - t);
}
