import { add3, scale3, TAU, unit3, type Vec3 } from '../../base/maths.ts';
import type { Pose } from '../body/pose.ts';
import { type Change, changing, type Movement, movement } from './movement.ts';

// A right-handed batter, who faces the plate. Coordinates: x to the pitcher, y up, z across the plate.

const ELBOWS: [left: Vec3, right: Vec3] = [
  [0.5, -1, 0.5],
  [-1, -0.3, -0.2],
];

/** Puts both hands on the bat. */
function gripped(pose: Pose): Pose {
  const bat = pose.props?.bat;
  if (!bat) return pose;
  const along = unit3(bat.along);
  return {
    ...pose,
    hands: 'grip',
    holdL: { at: bat.at, along, elbow: ELBOWS[0], ...pose.holdL },
    holdR: { at: add3(bat.at, scale3(along, 8.4)), along, elbow: ELBOWS[1], ...pose.holdR },
  };
}

const bat = (at: Vec3, along: Vec3) => ({ props: { bat: { at, along } } });

const ready: Change = {
  time: 0,
  place: [-6, 73, -4],
  hips: { lean: 10, twist: -8, tilt: 0 },
  spine: { bend: 10, twist: -16, side: 0 },
  head: { turn: 44, nod: 6 },
  standL: { at: [29, 0, 5], turn: 24, heel: 0 },
  standR: { at: [-31, 0, 4], turn: 6, heel: 0 },
  ...bat([-13, 42, 20], [-0.34, 0.9, -0.2]),
};

const swing = changing([
  ready,
  {
    time: 1,
    place: [-11, 72, -4],
    hips: { twist: -14 },
    spine: { twist: -24 },
    standL: { at: [22, 9, 8], heel: 24 },
    ...bat([-18, 44, 17], [-0.3, 0.92, -0.15]),
  },
  {
    time: 2,
    place: [-4, 69, -3],
    hips: { twist: 8 },
    spine: { twist: -26, bend: 9 },
    head: { turn: 46, nod: 14 },
    standL: { at: [43, 0, 6], turn: 30, heel: 0 },
    standR: { heel: 8 },
    ...bat([-16, 39, 19], [-0.6, 0.74, -0.1]),
  },
  {
    time: 3,
    place: [3, 69, -2],
    hips: { twist: 38 },
    spine: { twist: -4, bend: 8 },
    head: { turn: 18, nod: 14 },
    standR: { turn: -30, heel: 34 },
    ...bat([4, 29, 25], [-0.6, 0.1, 0.78]),
  },
  {
    time: 4,
    place: [6, 71, -2],
    hips: { twist: 58, lean: 6 },
    spine: { twist: 8, bend: 5, side: -4 },
    head: { turn: 8, nod: 14 },
    standR: { turn: -52, heel: 48 },
    ...bat([17, 28, 27], [0.12, -0.03, 1]),
  },
  {
    time: 5,
    place: [7, 72, -2],
    hips: { twist: 68 },
    spine: { twist: 18, bend: 3 },
    head: { turn: 14, nod: 12 },
    standR: { turn: -62, heel: 54 },
    ...bat([28, 31, 27], [0.86, 0.1, 0.5]),
  },
  {
    time: 6,
    place: [7, 73, -2],
    hips: { twist: 74 },
    spine: { twist: 28, bend: 0 },
    head: { turn: 28, nod: 4 },
    ...bat([30, 40, 14], [0.86, 0.42, -0.42]),
  },
  {
    time: 8,
    place: [8, 74, -2],
    hips: { twist: 80 },
    spine: { twist: 40, bend: -4 },
    head: { turn: 42, nod: -4 },
    standR: { turn: -70, heel: 60 },
    ...bat([14, 52, -9], [-0.1, 0.4, -0.9]),
  },
  {
    time: 11,
    place: [8, 75, -2],
    hips: { twist: 82 },
    spine: { twist: 44, bend: -7 },
    head: { turn: 50, nod: -10 },
    ...bat([3, 54, -19], [-0.86, -0.16, -0.36]),
  },
  {
    time: 17,
    place: [6, 76, -2],
    hips: { twist: 78 },
    spine: { twist: 40, bend: -6 },
    head: { turn: 52, nod: -12 },
    ...bat([2, 52, -19], [-0.86, -0.36, -0.3]),
  },
]);

/** The swing. Its times are frames: the bat hits the ball at frame 4, and from frame 11 on the final pose is held. */
export const batSwing = movement(swing, gripped);

const LOOP = 26;
/** The batter waits for the pitch and rocks body and bat. It is a loop of 26 frames. */
export const batWait: Movement = {
  end: LOOP,
  at(time) {
    const beat = (time / LOOP) * TAU;
    const rock = Math.sin(beat);
    const waggle = Math.sin(beat * 2 + 0.6);
    const pose: Pose = swing[0]!;
    const [x, y, z] = pose.place!;
    const held = pose.props!.bat!;
    return gripped({
      ...pose,
      place: [x + 2.6 * rock, y - 1.2 * Math.abs(waggle), z],
      hips: { ...pose.hips, twist: -8 - 3 * rock },
      standL: { ...pose.standL!, heel: 9 + 9 * Math.max(0, -rock) },
      props: {
        bat: {
          at: add3(held.at, [-1.5 * rock, 1.2 * waggle, 0]),
          along: add3(held.along, [0.16 * waggle, 0, 0.14 * Math.cos(beat * 2)]),
        },
      },
    });
  },
};
