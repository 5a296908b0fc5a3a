import type { FaceStyle } from './levels.ts';
import type { Slot } from './range.ts';

/** Radius of a face: in range units, and in pixels of the close view. */
export const aimTargetRadius = 78.25;
export const hitTargetRadius = 142;
/** Width of a ring in pixels of the close view. */
const RING = 12;

export interface Point {
  x: number;
  y: number;
}

export interface Wind {
  /** Direction in which the wind blows, in radians: 0 is to the right, π/2 down. */
  windDir: number;
  windPower: number;
}

/**
 * Where the arrow hits, relative to the middle of the face and in radii of it. `aim` and `centre` are in pixels, and
 * `scale` is the scale of the face.
 */
export function hitPoint(aim: Point, centre: Point, scale: number, { dist }: Slot, wind: Wind): Point {
  const drift = wind.windPower * 0.003 * dist;
  const radius = scale * aimTargetRadius;
  return {
    x: (aim.x - centre.x) / radius + drift * Math.cos(wind.windDir),
    y: (aim.y - centre.y) / radius + drift * Math.sin(wind.windDir) + 0.0005 * dist,
  };
}

/** A disc that covers part of a face: angle from the left in degrees, distance of its middle, and radius. */
type Cover = readonly [angle: number, out: number, r: number];
const large = (angle: number): Cover => [angle, 100, 83.18];
const small = (angle: number): Cover => [angle, 63.25, 36.738];
export const COVERS: Record<FaceStyle, readonly Cover[]> = {
  0: [],
  1: [large(180)],
  2: [large(180), large(0)],
  3: [],
  4: [small(0)],
  5: [small(0), small(120)],
  6: [small(0), small(120), small(240)],
};

/** Points of an arrow on a face that has turned by `turn`. */
export function ringScore(hit: Point, style: FaceStyle, turn: number): number {
  const x = hit.x * hitTargetRadius;
  const y = hit.y * hitTargetRadius;
  const isCovered = COVERS[style].some(([angle, out, r]) => {
    const a = turn + (angle * Math.PI) / 180;
    return Math.hypot(x + out * Math.cos(a), y + out * Math.sin(a)) < r;
  });
  return isCovered ? 0 : Math.max(10 - Math.floor(Math.hypot(x, y) / RING), 0);
}

/** An arrow that was shot. Its angle `rot` is relative to the face, so that the arrow turns with it. */
export interface ShotRecord extends Point {
  rot: number;
  hyp: number;
  hitTarget: boolean;
}

export function shotRecord({ x, y }: Point, turn: number): ShotRecord {
  const hyp = Math.hypot(x, y);
  return { x, y, rot: Math.atan2(y, x) - turn, hyp, hitTarget: hyp <= 1 };
}
