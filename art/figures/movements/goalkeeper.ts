import type { Vec3 } from '../../base/maths.ts';
import type { Hold, Pose } from '../body/pose.ts';
import { movement } from './movement.ts';

// Coordinates are in centimetres: x to the keeper's left, y up, z forward. Dives go to the keeper's left: `toOtherSide`
// turns them into dives to the right.

/** Holds both hands open at these places, with the palms towards the shot and the fingers up. */
function hands(left: Vec3, right: Vec3, fingers: Vec3 = [0.2, 1, 0.15]): Pick<Pose, 'holdL' | 'holdR'> {
  const hold = (at: Vec3, side: number, spread: number): Hold => ({
    at,
    fingers: [fingers[0] + spread, fingers[1], fingers[2]],
    palm: [-0.25 * side, 0, 1],
    elbow: [side, -0.9, -0.5],
  });
  return { holdL: hold(left, 1, 0), holdR: hold(right, -1, fingers[0] === 0.2 ? -0.4 : 0) };
}

/**
 * Holds both hands behind a ball, in line with a stretched body that leans to its left by `lean` degrees. `far` is the
 * distance from the hips to the ball, `gap` half the distance between the hands.
 */
function stretched(lean: number, far: number, gap = 10): Pick<Pose, 'holdL' | 'holdR'> {
  const x = Math.sin((lean * Math.PI) / 180);
  const y = Math.cos((lean * Math.PI) / 180);
  const hold = (side: number): Hold => ({
    at: [x * far + y * gap * side, y * far - x * gap * side, 12],
    fingers: [x - 0.12 * y * side, y + 0.12 * x * side, 0.1],
    palm: [-y * side * 0.5, x * side * 0.5, 1],
    elbow: [y * side, -x * side, -0.7],
  });
  return { holdL: hold(1), holdR: hold(-1) };
}

const READY = {
  place: [0, 66, 0],
  hips: { lean: 24 },
  spine: { bend: 4 },
  head: { nod: 2 },
  ...hands([34, 14, 34], [-34, 14, 34]),
  standL: { at: [29, 0, 9], turn: 22 },
  standR: { at: [-29, 0, 9], turn: 22 },
  hands: 'open',
} satisfies Pose;

/** The keeper waits, shifts the weight from foot to foot and keeps the hands moving. It is a loop. */
export const sway = movement([
  { ...READY, time: 0 },
  {
    ...READY,
    time: 0.3,
    place: [7, 63, 0],
    hips: { lean: 24, roll: -4, tilt: 3 },
    spine: { bend: 4, side: 5 },
    ...hands([40, 8, 32], [-32, 20, 34]),
    standR: { at: [-29, 0, 9], turn: 22, heel: 16 },
  },
  { ...READY, time: 0.6, place: [0, 68, 0] },
  {
    ...READY,
    time: 0.9,
    place: [-7, 63, 0],
    hips: { lean: 24, roll: 4, tilt: -3 },
    spine: { bend: 4, side: -5 },
    ...hands([32, 20, 34], [-40, 8, 32]),
    standL: { at: [29, 0, 9], turn: 22, heel: 16 },
  },
  { ...READY, time: 1.2 },
]);

/** A dive to the upper corner on the keeper's left. */
export const diveHigh = movement([
  { ...READY, time: 0 },
  {
    time: 0.14,
    place: [14, 55, 2],
    hips: { lean: 26, roll: -14 },
    spine: { bend: 8, side: 6 },
    head: { roll: -4 },
    armL: { forward: 14, out: 40, elbow: 50 },
    armR: { forward: 4, out: 40, elbow: 44 },
    standL: { at: [52, 0, 9], turn: 40 },
    standR: { at: [-29, 0, 9], turn: 10, heel: 22 },
    hands: 'open',
  },
  {
    time: 0.3,
    place: [48, 78, 4],
    hips: { lean: 8, roll: -34 },
    spine: { bend: 0, side: 4 },
    head: { roll: -18, nod: -6, turn: 10 },
    armL: { forward: 122, out: 30, elbow: 30 },
    armR: { forward: 150, out: 40, elbow: 44 },
    ...stretched(36, 106, 20),
    standL: { at: [52, 0, 9], turn: 40, heel: 46 },
    legR: { forward: 34, knee: 70, out: 20, ankle: 30 },
    hands: 'open',
  },
  {
    time: 0.5,
    place: [104, 124, 4],
    hips: { lean: -4, roll: -58, twist: -6 },
    spine: { side: 8, bend: -6 },
    head: { roll: -28, nod: -8, turn: 10 },
    ...stretched(60, 108),
    legL: { forward: -10, knee: 12, ankle: 46 },
    legR: { forward: 46, knee: 82, out: 14, ankle: 30 },
    hands: 'open',
  },
  {
    time: 0.68,
    place: [146, 100, 4],
    hips: { lean: -4, roll: -76, twist: -8 },
    spine: { side: 4, bend: -4 },
    head: { roll: -40, nod: -4, turn: 10 },
    ...stretched(77, 107),
    legL: { forward: -4, knee: 22, ankle: 44 },
    legR: { forward: 30, knee: 60, out: 22, ankle: 36 },
    hands: 'open',
  },
  {
    time: 0.86,
    place: [176, 21, 4],
    hips: { lean: 2, roll: -88, twist: -8 },
    spine: { side: -6, bend: 6 },
    head: { roll: -52, nod: 4, turn: 8 },
    ...stretched(88, 106),
    legL: { forward: 14, knee: 28, ankle: 36 },
    legR: { forward: 34, knee: 62, out: 28, twist: 30, ankle: 36 },
    hands: 'open',
  },
  {
    time: 1.15,
    place: [184, 18, 4],
    hips: { lean: 4, roll: -90, twist: -10 },
    spine: { side: -12, bend: 10 },
    head: { roll: -44, nod: 6, turn: 6 },
    ...stretched(88, 98),
    legL: { forward: 30, out: 0, knee: 20, ankle: 40 },
    legR: { forward: 50, knee: 110, out: 40, twist: 80, ankle: 20 },
    hands: 'open',
  },
]);

/** A dive along the ground to the lower corner on the keeper's left. */
export const diveLow = movement([
  { ...READY, time: 0 },
  {
    time: 0.14,
    place: [16, 50, 2],
    hips: { lean: 30, roll: -24 },
    spine: { bend: 10, side: -4 },
    head: { roll: -10, nod: 8 },
    armL: { forward: 50, out: 30, elbow: 20 },
    armR: { forward: 60, out: 10, elbow: 40 },
    standL: { at: [49, 0, 10], turn: 50 },
    standR: { at: [-29, 0, 9], turn: 10, heel: 30 },
    hands: 'open',
  },
  {
    time: 0.32,
    place: [56, 30, 4],
    hips: { lean: 12, roll: -62, twist: -8 },
    spine: { bend: 8, side: -6 },
    head: { roll: -34, nod: 8, turn: 8 },
    armL: { forward: 128, out: 16, elbow: 10 },
    armR: { forward: 150, out: 40, elbow: 26 },
    ...stretched(70, 106, 14),
    legL: { forward: 54, knee: 84, out: 10, ankle: 20 },
    legR: { forward: 4, knee: 16, out: 22, ankle: 40 },
    hands: 'open',
  },
  {
    time: 0.48,
    place: [88, 19, 4],
    hips: { lean: 4, roll: -84, twist: -10 },
    spine: { side: 4, bend: 6 },
    head: { roll: -48, nod: 4, turn: 8 },
    ...stretched(86, 110),
    legL: { forward: 34, knee: 60, out: 4, ankle: 20 },
    legR: { forward: 8, knee: 22, out: 26, ankle: 40 },
    hands: 'open',
  },
  {
    time: 0.8,
    place: [96, 18, 4],
    hips: { lean: 4, roll: -88, twist: -10 },
    spine: { side: -8, bend: 10 },
    head: { roll: -46, nod: 6, turn: 8 },
    ...stretched(88, 102),
    legL: { forward: 34, knee: 30, out: 0, ankle: 40 },
    legR: { forward: 44, knee: 92, out: 34, twist: 66, ankle: 24 },
    hands: 'open',
  },
]);

/** A jump to a ball under the crossbar, with both hands up, and the landing. */
export const jump = movement([
  { ...READY, time: 0 },
  {
    time: 0.14,
    place: [0, 54, 0],
    hips: { lean: 30 },
    spine: { bend: 10 },
    armL: { forward: -20, out: 34, elbow: 30 },
    armR: { forward: -20, out: 34, elbow: 30 },
    standL: { at: [29, 0, 9], turn: 22 },
    standR: { at: [-29, 0, 9], turn: 22 },
    hands: 'open',
  },
  {
    time: 0.3,
    place: [0, 90, 2],
    hips: { lean: 4 },
    spine: { bend: -6 },
    head: { nod: -12 },
    armL: { forward: 150, out: 26, elbow: 24 },
    armR: { forward: 150, out: 26, elbow: 24 },
    standL: { at: [29, 0, 9], turn: 18, heel: 50 },
    standR: { at: [-29, 0, 9], turn: 18, heel: 50, hold: 0.6 },
    legR: { forward: 20, knee: 50, ankle: 40 },
    hands: 'open',
  },
  {
    time: 0.48,
    place: [0, 122, 4],
    hips: { lean: -4 },
    spine: { bend: -8 },
    head: { nod: -16 },
    ...stretched(0, 108, 13),
    legL: { forward: -6, knee: 18, ankle: 50, out: 8 },
    legR: { forward: 46, knee: 86, ankle: 36, out: 10 },
    hands: 'open',
  },
  {
    time: 0.7,
    place: [0, 84, 4],
    hips: { lean: 8 },
    spine: { bend: 4 },
    head: { nod: -4 },
    armL: { forward: 128, out: 20, elbow: 50 },
    armR: { forward: 128, out: 20, elbow: 50 },
    standL: { at: [23, 0, 13], turn: 18, heel: 20 },
    standR: { at: [-23, 0, 13], turn: 18, heel: 20 },
    hands: 'open',
  },
  {
    time: 0.84,
    place: [0, 62, 4],
    hips: { lean: 22 },
    spine: { bend: 12 },
    ...hands([12, 30, 34], [-12, 30, 34], [0, 1, 0.4]),
    standL: { at: [23, 0, 13], turn: 18 },
    standR: { at: [-23, 0, 13], turn: 18 },
    hands: 'open',
  },
  {
    time: 1.1,
    place: [0, 74, 4],
    hips: { lean: 10 },
    spine: { bend: 6 },
    ...hands([11, 24, 24], [-11, 24, 24], [0, 1, 0.4]),
    standL: { at: [23, 0, 13], turn: 18 },
    standR: { at: [-23, 0, 13], turn: 18 },
    hands: 'open',
  },
]);

/** The keeper kneels on one knee, with both hands behind a low ball. */
export const scoop = movement([
  { ...READY, time: 0 },
  {
    time: 0.2,
    place: [0, 44, 0],
    hips: { lean: 34 },
    spine: { bend: 20 },
    head: { nod: 14 },
    armL: { forward: 56, out: 12, elbow: 20 },
    armR: { forward: 56, out: 12, elbow: 20 },
    standL: { at: [28, 0, 13], turn: 26 },
    standR: { at: [-22, 0, -1], turn: 10, heel: 30 },
    hands: 'open',
  },
  {
    time: 0.38,
    place: [2, 33, 0],
    hips: { lean: 38 },
    spine: { bend: 30 },
    head: { nod: 16 },
    ...hands([9, -14, 40], [-9, -14, 40], [0, -1, 0.5]),
    standL: { at: [29, 0, 14], turn: 30 },
    standR: { at: [-24, 0, -13], turn: 10, heel: 62 },
    hands: 'open',
  },
  {
    time: 0.62,
    place: [2, 36, 0],
    hips: { lean: 26 },
    spine: { bend: 24 },
    head: { nod: 10 },
    ...hands([10, 10, 40], [-10, 10, 40], [0, 0.4, 1]),
    standL: { at: [29, 0, 14], turn: 30 },
    standR: { at: [-24, 0, -13], turn: 10, heel: 62 },
    hands: 'open',
  },
  {
    time: 0.9,
    place: [2, 38, 0],
    hips: { lean: 18 },
    spine: { bend: 18 },
    head: { nod: 2 },
    ...hands([10, 20, 30], [-10, 20, 30], [0, 1, 0.5]),
    standL: { at: [29, 0, 14], turn: 30 },
    standR: { at: [-24, 0, -13], turn: 10, heel: 62 },
    hands: 'open',
  },
]);
