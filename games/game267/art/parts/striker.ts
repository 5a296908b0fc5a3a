import { type Movement, movement, PATTERNS, PEOPLE, type Pose, type Who } from '../../../../art/figures/index.ts';

export const STRIKER: Who = {
  ...PEOPLE.rusty,
  headSize: 1.2,
  shirt: ['#ffffff', '#e5303a'],
  pattern: PATTERNS.sash,
  shorts: ['#e5303a', '#ffffff'],
  socks: ['#ffffff', '#e5303a'],
  boots: ['#ffc21f', '#1d2233'],
  number: 10,
  numberColour: '#1d2233',
  numberEdge: '#ffffff',
};

/** One picture of the footballer. He is seen from behind, turned so that his face and his kicking leg are visible. */
interface Moment {
  pose: Pose;
  yaw: number;
}

const READY: Pose = {
  hips: { lean: 8, twist: -6 },
  spine: { bend: 8, twist: 8 },
  head: { turn: -24, nod: 4 },
  armL: { forward: -10, out: 30, elbow: 34 },
  armR: { forward: 8, out: 26, elbow: 40 },
  legL: { forward: 22, knee: 24, out: 8 },
  legR: { forward: -18, knee: 14, out: 12, ankle: 20 },
  hands: 'fist',
};

/** A kick. From 0 to 1 the footballer draws his leg back, at 1.5 he hits the ball, and at 3 he stands as before. */
const kick: Movement = movement([
  { time: 0, ...READY },
  {
    time: 1,
    hips: { lean: 4, twist: -22, tilt: -8 },
    spine: { bend: 2, twist: 20 },
    head: { turn: -30, nod: 10 },
    armL: { forward: 30, out: 78, elbow: 14 },
    armR: { forward: -34, out: 40, elbow: 40 },
    legL: { forward: 26, knee: 30, ankle: -6 },
    legR: { forward: -44, knee: 92, ankle: 44, out: 22 },
    hands: 'relax',
  },
  {
    time: 1.5,
    hips: { lean: -12, twist: 16, tilt: -12 },
    spine: { bend: 20, twist: -22 },
    head: { turn: -34, nod: 4 },
    armL: { forward: 40, out: 70, elbow: 20 },
    armR: { forward: -50, out: 52, elbow: 18 },
    legL: { forward: 0, knee: 18, ankle: 6, out: 4 },
    legR: { forward: 62, knee: 4, ankle: 44, out: -4 },
    hands: 'relax',
  },
  {
    time: 2,
    hips: { lean: -14, twist: 26, tilt: -8 },
    spine: { bend: 22, twist: -34 },
    head: { turn: -34, nod: 0 },
    armL: { forward: 64, out: 50, elbow: 24 },
    armR: { forward: -54, out: 56, elbow: 16 },
    legL: { forward: -8, knee: 8, ankle: 34, out: 4 },
    legR: { forward: 88, knee: 4, ankle: 34, out: -10 },
    air: 5,
    hands: 'relax',
  },
  { time: 3, ...READY },
]);

const YAWS = [158, 146, 138, 128, 158];
const TIMES = [0, 1, 1.5, 2, 3];

function yawAt(time: number): number {
  const next = Math.max(
    1,
    TIMES.findIndex((at) => at >= time),
  );
  const share = (time - TIMES[next - 1]!) / (TIMES[next]! - TIMES[next - 1]!);
  return YAWS[next - 1]! + (YAWS[next]! - YAWS[next - 1]!) * share;
}

const kicking = (times: readonly number[]): Moment[] =>
  times.map((time) => ({ pose: kick.at(time), yaw: yawAt(time) }));

const REELING: Pose = {
  hips: { lean: -10, tilt: 8 },
  spine: { bend: -16, side: 20, twist: 12 },
  head: { turn: -20, roll: 24, nod: -14 },
  armL: { forward: 40, out: 84, elbow: 40 },
  armR: { forward: 20, out: 96, elbow: 50 },
  legL: { forward: 30, knee: 40, out: 10 },
  legR: { forward: -14, knee: 26, out: 16 },
  hands: 'open',
};
const REELING_BACK: Pose = {
  hips: { lean: 14, tilt: -8 },
  spine: { bend: 22, side: -22, twist: -16 },
  head: { turn: -30, roll: -26, nod: 18 },
  armL: { forward: -30, out: 70, elbow: 30 },
  armR: { forward: 60, out: 40, elbow: 70 },
  legL: { forward: -12, knee: 22, out: 14 },
  legR: { forward: 34, knee: 44, out: 8 },
  hands: 'open',
};
/** The footballer sits on the ground with his hands on his head. */
const SITTING: Pose = {
  hips: { lean: -8 },
  spine: { bend: 26 },
  head: { turn: -24, nod: 12 },
  armL: { forward: 128, out: 30, elbow: 118 },
  armR: { forward: 128, out: 30, elbow: 118 },
  legL: { forward: 82, knee: 34, out: 18 },
  legR: { forward: 78, knee: 22, out: 22 },
  lie: 14,
  hands: 'open',
};
const CHEERING: Pose = {
  spine: { bend: -8 },
  head: { turn: -30, nod: -12 },
  armL: { forward: 160, out: 24, elbow: 16 },
  armR: { forward: 160, out: 24, elbow: 16 },
  legL: { forward: 14, knee: 30, out: 10 },
  legR: { forward: -20, knee: 70, out: 12, ankle: 30 },
  air: 12,
  hands: 'fist',
};

/** The footballer's animations, picture by picture. */
export const FILMS = {
  /** The footballer draws his leg back, further with each picture. */
  aims: kicking([0, 0.2, 0.4, 0.6, 0.8, 1]),
  kicks: kicking([1.25, 1.5, 1.75, 2, 2.33, 2.66]),
  beaten: [
    { pose: REELING, yaw: 170 },
    { pose: REELING_BACK, yaw: 140 },
    { pose: SITTING, yaw: 150 },
  ],
  cheers: [
    { pose: READY, yaw: 150 },
    { pose: CHEERING, yaw: 150 },
  ],
} satisfies Record<string, Moment[]>;
