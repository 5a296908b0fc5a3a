import type { Pose } from './body/pose.ts';

// Poses after a win or a defeat. To put something into the hands, a game needs its own poses.

/** Both fists up, and the weight on one leg. */
export const cheering: Pose = {
  place: [2, 85, 0],
  hips: { tilt: 6, twist: -8, lean: -2 },
  spine: { bend: -8, side: -8, twist: 8 },
  head: { nod: -6, tilt: -7, turn: 4 },
  armL: { forward: 24, out: 128, elbow: 52 },
  armR: { forward: 20, out: 144, elbow: 26 },
  standL: { at: [23, 0, 8], turn: 26, heel: 14 },
  standR: { at: [-15, 0, 0], turn: 20 },
  hands: 'fist',
};

/** Head and shoulders hang down. */
export const beaten: Pose = {
  place: [0, 82, 0],
  hips: { lean: 4, tilt: 4 },
  spine: { bend: 20, side: -4 },
  head: { nod: 22, tilt: 8 },
  armL: { forward: 12, out: 10, elbow: 14 },
  armR: { forward: 14, out: 10, elbow: 12 },
  standL: { at: [14, 0, 8], turn: 14 },
  standR: { at: [-12, 0, 0], turn: 12 },
  hands: 'relax',
};
