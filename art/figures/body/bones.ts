import { add3, dot, length3, scale3, sub3, unit3, type Vec3 } from '../../base/maths.ts';
import type { Frame } from '../render/frame.ts';
import type { Side } from '../render/part.ts';

// Lengths in units of about a centimetre. Figures have the proportions of a sporty toy: five heads tall, long legs.
export interface Bones {
  thigh: number;
  shin: number;
  hip: number;
  waist: number;
  chest: number;
  shoulder: number;
  shoulderHeight: number;
  neck: number;
  upperArm: number;
  forearm: number;
}
export const BONES: Bones = {
  thigh: 41,
  shin: 40,
  hip: 8.6,
  waist: 13,
  chest: 31,
  shoulder: 17.5,
  shoulderHeight: 14,
  neck: 18.5,
  upperArm: 27,
  forearm: 24,
};

export const SIDES = [
  ['L', 1],
  ['R', -1],
] as const satisfies [string, Side][];

export interface ArmFrames {
  shoulder: Frame;
  elbow: Frame;
  wrist: Frame;
}
export interface LegFrames {
  hip: Frame;
  knee: Frame;
  ankle: Frame;
}

/**
 * Inverse kinematics: two bones of lengths `a` and `b` reach from `from` towards `target`.
 * Returns the position of their joint, the end that they reach, and the direction in which the joint bends (`aside`).
 * That direction is as close to `pole` as possible.
 */
export function twoBones(from: Vec3, target: Vec3, a: number, b: number, pole: Vec3) {
  const away = sub3(target, from);
  const n = unit3(away);
  const d = Math.min(length3(away), a + b - 0.1);
  const along = (a * a - b * b + d * d) / (2 * d);
  const off = Math.sqrt(Math.max(0.01, a * a - along * along));
  const aside = unit3(sub3(pole, scale3(n, dot(pole, n))));
  return { joint: add3(add3(from, scale3(n, along)), scale3(aside, off)), end: add3(from, scale3(n, d)), aside };
}
