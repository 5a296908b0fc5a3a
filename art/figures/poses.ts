import type { Pose } from './pose.ts';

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

/** Run-up, swing, strike and follow-through of a kick with the right foot. */
export const kick: Pose[] = [
  {
    hips: { lean: 14, twist: 12 },
    spine: { bend: 5, twist: -26 },
    head: { turn: -34, nod: 4 },
    armL: { forward: 48, out: 6, elbow: 96 },
    armR: { forward: -50, out: 16, elbow: 78 },
    legR: { forward: 66, knee: 86, ankle: 4 },
    legL: { forward: -28, knee: 14, ankle: 44 },
    air: 5,
    hands: 'fist',
  },
  {
    hips: { lean: 5, twist: -16 },
    spine: { bend: 2, twist: 32 },
    head: { turn: -34, nod: 10 },
    armR: { forward: 44, out: 10, elbow: 76 },
    armL: { forward: -54, out: 34, elbow: 40 },
    legL: { forward: 56, knee: 18, ankle: -10 },
    legR: { forward: -36, knee: 56, ankle: 42 },
    air: 4,
    hands: 'fist',
  },
  {
    hips: { lean: -10, twist: -24, tilt: -8 },
    spine: { bend: -8, twist: 22 },
    head: { turn: -40, nod: 9 },
    armL: { forward: -44, out: 62, elbow: 14 },
    armR: { forward: 16, out: 16, elbow: 80 },
    legL: { forward: 34, knee: 30, ankle: -6 },
    legR: { forward: -38, knee: 104, ankle: 44, out: 10 },
    hands: 'relax',
  },
  {
    hips: { lean: -12, twist: 4, tilt: -14 },
    spine: { bend: 16, twist: -6 },
    head: { turn: -34, nod: 24 },
    armL: { forward: 18, out: 74, elbow: 22 },
    armR: { forward: -44, out: 40, elbow: 26 },
    legL: { forward: 14, knee: 40, ankle: -14 },
    legR: { forward: 27, knee: 14, ankle: 54, out: 4 },
    hands: 'relax',
  },
  {
    hips: { lean: -20, twist: 18, tilt: -8 },
    spine: { bend: 30, twist: -30 },
    head: { turn: -34, nod: 14 },
    armL: { forward: 64, out: 26, elbow: 30 },
    armR: { forward: -56, out: 34, elbow: 20 },
    legL: { forward: -10, knee: 16, ankle: 18 },
    legR: { forward: 72, knee: 4, ankle: 44 },
    hands: 'relax',
  },
  {
    hips: { lean: -4, twist: 24, tilt: -6 },
    spine: { bend: 28, twist: -42 },
    head: { turn: -34, nod: 4 },
    armL: { forward: 76, out: 2, elbow: 42 },
    armR: { forward: -62, out: 42, elbow: 20 },
    legL: { forward: -32, knee: 12, ankle: 44 },
    legR: { forward: 98, knee: 14, ankle: 30 },
    air: 5,
    hands: 'relax',
  },
];

export const keeper = {
  ready: {
    hips: { lean: 26 },
    spine: { bend: 4 },
    head: { nod: 2 },
    holdL: { at: [38, 13, 31], fingers: [0.3, 1, 0.1], palm: [-0.1, 0, 1], elbow: [0.9, -1, -0.4] },
    holdR: { at: [-38, 13, 31], fingers: [-0.3, 1, 0.1], palm: [0.1, 0, 1], elbow: [-0.9, -1, -0.4] },
    legL: { forward: 52, out: 18, twist: 18, knee: 66, ankle: -14 },
    legR: { forward: 52, out: 18, twist: 18, knee: 66, ankle: -14 },
    hands: 'open',
  },
  low: {
    hips: { roll: 74, lean: 6, twist: 10 },
    spine: { side: -10, bend: 8 },
    head: { roll: 46, nod: 6, turn: -10 },
    armR: { forward: 150, out: 14, elbow: 10 },
    armL: { forward: 146, out: -4, elbow: 24 },
    legR: { forward: 34, knee: 62, out: 4 },
    legL: { forward: 12, knee: 26, out: 26, ankle: 30 },
    lie: 24,
    hands: 'open',
  },
  high: {
    hips: { roll: -52, lean: -4, twist: -8 },
    spine: { side: 8, bend: -6 },
    head: { roll: -26, nod: -12, turn: 8 },
    armL: { forward: 168, out: 6, elbow: 6 },
    armR: { forward: 158, out: -2, elbow: 22 },
    legL: { forward: -8, knee: 14, ankle: 46 },
    legR: { forward: 48, knee: 84, out: 14, ankle: 30 },
    lie: 96,
    hands: 'open',
  },
} satisfies Record<string, Pose>;

/** Release of a jump shot: one line from toes to wrist, hand dropped over, guide hand still up. */
export const jumpShot: Pose = {
  hips: { lean: -6, twist: 8 },
  spine: { bend: -6, side: 8, twist: 8 },
  head: { nod: -10, turn: 14 },
  armR: { forward: 150, out: 16, elbow: 8, wrist: 48 },
  armL: { forward: 112, out: 44, elbow: 60, twist: 20, wrist: -10 },
  legL: { forward: -4, knee: 12, ankle: 52 },
  legR: { forward: 24, knee: 70, ankle: 40 },
  air: 24,
  hands: { L: 'open', R: 'relax' },
  props: { ball: { r: 12.5, kind: 'basketball', at: [-24, 122, 50] } },
};

export const batReady: Pose = {
  place: [-6, 73, -4],
  hips: { lean: 10, twist: -8 },
  spine: { bend: 10, twist: -16 },
  head: { turn: 44, nod: 6 },
  standL: { at: [29, 0, 5], turn: 24 },
  standR: { at: [-31, 0, 4], turn: 6 },
  hands: 'grip',
  holdL: { at: [-13, 42, 20], along: [-0.34, 0.9, -0.2], elbow: [0.5, -1, 0.5] },
  holdR: { at: [-15.9, 49.7, 18.3], along: [-0.34, 0.9, -0.2], elbow: [-1, -0.3, -0.2] },
  props: { bat: { at: [-13, 42, 20], along: [-0.34, 0.9, -0.2] } },
};

export const batHit: Pose = {
  place: [6, 71, -2],
  hips: { lean: 6, twist: 58 },
  spine: { bend: 5, twist: 8, side: -4 },
  head: { turn: 8, nod: 14 },
  standL: { at: [43, 0, 6], turn: 30 },
  standR: { at: [-31, 0, 4], turn: -52, heel: 48 },
  hands: 'grip',
  holdL: { at: [17, 28, 27], along: [0.12, -0.03, 1], elbow: [0.5, -1, 0.5] },
  holdR: { at: [18, 27.7, 35.3], along: [0.12, -0.03, 1], elbow: [-1, -0.3, -0.2] },
  props: { bat: { at: [17, 28, 27], along: [0.12, -0.03, 1] } },
};
