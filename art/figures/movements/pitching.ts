import type { Pose } from '../body/pose.ts';
import { changing, movement } from './movement.ts';

// A right-handed pitcher, who faces the batter. The z axis points to the plate.

/** The frame at which the ball leaves the hand. */
const RELEASE = 16;

const throwing = changing([
  {
    time: 0,
    place: [0, 82, 0],
    hips: { twist: -18, lean: 2, tilt: 0 },
    spine: { bend: 4, twist: -6, side: 0 },
    head: { turn: 4, nod: 4, tilt: 0 },
    standL: { at: [13, 0, 4], turn: 14, heel: 0, knee: [0.2, 0.3, 1] },
    standR: { at: [-13, 0, 0], turn: 24, heel: 0 },
    holdL: { at: [1, 32, 22], fingers: [-0.2, 1, 0.3], palm: [-1, 0, -0.3], elbow: [1, -0.8, 0.1] },
    holdR: { at: [-7, 31, 19], fingers: [0.3, 1, 0.3], palm: [1, 0, 0.2], elbow: [-1, -0.8, 0.1] },
    hands: { L: 'relax', R: 'fist' },
  },
  {
    time: 4,
    place: [-3, 83, -3],
    hips: { twist: -44 },
    standL: { at: [12, 14, 10], heel: 24, knee: [0.3, 0.8, 1] },
    standR: { turn: 60 },
    holdL: { at: [-3, 42, 20] },
    holdR: { at: [-10, 41, 17] },
  },
  {
    time: 8,
    place: [-4, 84, -4],
    hips: { twist: -68, lean: -4 },
    spine: { bend: 8, twist: -12 },
    standL: { at: [0, 50, 17], turn: -46, heel: 34, knee: [0.5, 1.2, 0.6] },
    standR: { turn: 78 },
    holdL: { at: [-6, 40, 20] },
    holdR: { at: [-13, 39, 16] },
  },
  {
    time: 12,
    place: [-2, 76, 18],
    hips: { twist: -58, lean: 0 },
    spine: { bend: 0, twist: -18, side: 6 },
    standL: { at: [10, 16, 56], turn: -20, heel: 6, knee: [0.3, 1, 0.8] },
    standR: { heel: 10 },
    holdL: { at: [20, 44, 34], fingers: [0.3, 0.4, 1], palm: [0, -1, 0.3], elbow: [1, 0.2, -0.2] },
    holdR: { at: [-40, 26, -20], fingers: [-0.7, -0.5, -0.4], palm: [0, -0.6, -1], elbow: [-0.6, 0.6, -0.6] },
  },
  {
    time: 14,
    place: [0, 67, 36],
    hips: { twist: -22, lean: 6 },
    spine: { bend: -8, twist: -22, side: 10 },
    standL: { at: [17, 0, 72], turn: 6, heel: 0, knee: [0.2, 0.3, 1] },
    standR: { at: [-17, 0, 4], turn: 70, heel: 34 },
    holdL: { at: [26, 36, 26], fingers: [0.1, 0.7, 0.8], palm: [-0.3, -0.8, 0.3] },
    holdR: { at: [-46, 62, -14], fingers: [-0.2, 1, -0.5], palm: [0.3, 0.2, 1], elbow: [-1, 0.1, -0.3] },
  },
  {
    time: 16,
    place: [2, 69, 42],
    hips: { twist: 16, lean: 9, tilt: 4 },
    spine: { bend: 4, twist: 4, side: 18 },
    standR: { at: [-20, 3, 8], turn: 56, heel: 60 },
    holdL: { at: [23, 24, 14], fingers: [0, 0.8, 0.6], palm: [-1, 0, 0.2] },
    holdR: { at: [-46, 98, 22], fingers: [-0.3, 0.9, 0.6], palm: [0.2, -0.7, 0.8], elbow: [-1, 0.1, -0.2] },
  },
  {
    time: 18,
    place: [4, 68, 46],
    hips: { twist: 40, lean: 22, tilt: 2 },
    spine: { bend: 26, twist: 16, side: 2 },
    head: { nod: -4 },
    standR: { at: [-20, 22, 14], turn: 30, heel: 78 },
    holdL: { at: [26, 16, -2], fingers: [0.2, 0.2, 1], palm: [-1, 0, 0] },
    holdR: { at: [14, 8, 40], fingers: [0.7, -0.8, 0.3], palm: [-0.4, -0.4, -0.8], elbow: [-1, 0.2, 0.2] },
  },
  {
    time: 21,
    place: [2, 74, 46],
    hips: { twist: 20, lean: 16 },
    spine: { bend: 14, twist: 4 },
    standR: { at: [-20, 4, 62], turn: 14, heel: 10 },
    holdL: { at: [24, 14, 22], fingers: [0, 0.5, 1], palm: [-1, 0, 0] },
    holdR: { at: [-12, 10, 28], fingers: [0.2, -0.4, 0.8], palm: [1, 0, 0] },
  },
  {
    time: 25,
    place: [0, 81, 30],
    hips: { twist: -6, lean: 6 },
    spine: { bend: 6, twist: 0, side: 0 },
    head: { nod: 4 },
    standL: { at: [15, 0, 34], turn: 14 },
    standR: { at: [-15, 0, 30], turn: 20, heel: 0 },
    holdL: { at: [6, 26, 24], fingers: [-0.2, 1, 0.3], palm: [-1, 0, -0.3] },
    holdR: { at: [-9, 24, 22], fingers: [0.3, 1, 0.3], palm: [1, 0, 0.2] },
  },
]);

/** A loop of 26 frames: wind-up, throw and recovery. */
export const pitch = movement(throwing, (pose, time) => ({
  ...pose,
  props: {
    mitt: 'L',
    ...(time < RELEASE && { ball: { r: 5, kind: 'baseball', at: [3.4, -9.5, 1], hand: 'R' } }),
  },
}));

/** The catcher, who squats behind the plate. */
export const crouch: Pose = {
  place: [0, 33, -8],
  hips: { lean: 22 },
  spine: { bend: 10 },
  head: { nod: 0 },
  standL: { at: [25, 0, 6], turn: 30, heel: 12, knee: [0.9, 0.5, 1] },
  standR: { at: [-25, 0, 6], turn: 30, heel: 12, knee: [-0.9, 0.5, 1] },
  holdL: { at: [26, 32, 42], fingers: [0.2, 1, 0.2], palm: [0, 0, 1], elbow: [1, -0.6, 0] },
  holdR: { at: [-22, 8, 12], fingers: [0, -0.4, 1], palm: [1, 0, 0], elbow: [-1, 0, -0.4] },
  hands: { L: 'relax', R: 'fist' },
  props: { mitt: 'L' },
};
