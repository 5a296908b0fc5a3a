import type { Pose } from './body/pose.ts';

// When you add a pose, first check it in a picture 48 px high. Shoulders and hips turn in opposite directions, and so
// do arms and legs. One long curve leads from a foot to a hand.

/** A relaxed stand: the weight is on one leg, the hip is pushed out, the shoulders are level. */
export const stand: Pose = {
  hips: { tilt: 5, twist: -8 },
  spine: { side: -9, twist: 10, bend: -2 },
  head: { tilt: -4 },
  armL: { forward: 4, out: 17, elbow: 30 },
  armR: { forward: -2, out: 12, elbow: 34 },
  legL: { out: 13, forward: 10, twist: 22, knee: 16 },
  legR: { out: -1, twist: 8, knee: 2 },
};

/**
 * One foot is on a ball, for menus and portraits.
 * First draw the ball, with a radius of 14.6 units, at `BALL_UNDER_FOOT`. Then draw the figure over it.
 */
export const onTheBall: Pose = {
  place: [6, 79, 0],
  hips: { twist: -6, tilt: 4 },
  spine: { twist: 10, bend: -3, side: -4 },
  head: { tilt: -5, turn: 4 },
  armL: { forward: 6, out: 40, elbow: 96, turn: 30 },
  armR: { forward: 4, out: 20, elbow: 34 },
  standL: { at: [17, 0, 5], turn: 18 },
  standR: { at: [-20.5, 28.5, 29], turn: 14, heel: 6 },
  hands: { L: 'fist', R: 'relax' },
};
export const BALL_UNDER_FOOT = [-18, 26] as const;
