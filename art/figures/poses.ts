import type { Pose } from './body/pose.ts';

// Check every pose as a picture 48 px high first: shoulders twist against the hips, arms oppose legs, one long curve from foot to hand.

/** Weight on one leg, hip out, shoulders level: nobody stands to attention. */
export const stand: Pose = {
  hips: { tilt: 5, twist: -8 },
  spine: { side: -9, twist: 10, bend: -2 },
  head: { tilt: -4 },
  armL: { forward: 4, out: 17, elbow: 30 },
  armR: { forward: -2, out: 12, elbow: 34 },
  legL: { out: 13, forward: 10, twist: 22, knee: 16 },
  legR: { out: -1, twist: 8, knee: 2 },
};

/** A foot on the ball: for menus and portraits. The ball of radius 14.6 lies at `BALL_UNDER_FOOT`, drawn before the player. */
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
