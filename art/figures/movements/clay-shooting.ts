import { add3, dot, scale3, sub3, unit3, type Vec3 } from '../../base/maths.ts';
import type { Pose } from '../body/pose.ts';
import { skeleton } from '../body/skeleton.ts';
import { point } from '../render/frame.ts';
import { type Change, changing, movement } from './movement.ts';

// A right-handed shooter. The body is turned to the right of the gun's direction.

/** Degrees between the directions of the gun and of the body. */
export const STANCE = 38;

interface Aim {
  /** Degrees above the horizon. */
  up: number;
}

const RADIANS = Math.PI / 180;
const towards = (up: number, aside = STANCE): Vec3 => [
  Math.sin(aside * RADIANS) * Math.cos(up * RADIANS),
  Math.sin(up * RADIANS),
  Math.cos(aside * RADIANS) * Math.cos(up * RADIANS),
];

/** Position of the gun's butt relative to its trigger. */
const BUTT: Vec3 = [0, -3, -34];

/** Puts both hands on the gun: the right one on the trigger, the left one under the barrels or at `left`. */
function holdingGun(pose: Pose, left?: Vec3): Pose {
  const { at, along: way } = pose.props!.gun!;
  const along = unit3(way);
  const up = unit3(sub3([0, 1, 0], scale3(along, along[1])));
  const grip = unit3(sub3(along, scale3(up, 0.55)));
  const under = add3(at, add3(scale3(along, 27), scale3(up, -1.6)));
  return {
    ...pose,
    hands: 'grip',
    holdR: { at: add3(at, add3(scale3(along, -4.5), scale3(up, -1.4))), along: grip, elbow: [-1, -0.35, -0.2] },
    holdL: left
      ? { at: left, fingers: [-0.4, -0.5, 0.7], palm: [-1, 0, 0], elbow: [1, -0.6, 0] }
      : { at: under, along, elbow: [0.5, -1, 0.1] },
  };
}

/** The shooter aims, with the gun at the shoulder and the cheek on its stock. */
export function aiming({ up }: Aim): Pose {
  const pose: Pose = {
    place: [2, 84, 3],
    hips: { twist: 4, lean: 5 - up * 0.12 },
    spine: { bend: 8 - up * 0.3, twist: 10, side: -3 },
    head: { turn: STANCE - 4, nod: 10 - up * 0.75, tilt: -10 },
    standL: { at: [17, 0, 16], turn: 8 },
    standR: { at: [-16, 0, -9], turn: 26 },
  };
  const body = skeleton(pose, 0);
  const pocket = sub3(point(body.chest, -12.5, 16.5, 9), body.hips.o);
  const along = towards(up);
  const level = unit3(sub3([0, 1, 0], scale3(along, dot([0, 1, 0], along))));
  const at = sub3(pocket, add3(scale3(along, BUTT[2]), scale3(level, BUTT[1])));
  return holdingGun({ ...pose, props: { gun: { at, along, open: 0 } } });
}

/** The shooter rests between two targets and holds the gun across the body. Its barrels point up, away from people. */
const rest: Pose = {
  place: [0, 85, 0],
  hips: { twist: 0, lean: 0 },
  spine: { bend: 2, twist: 2, side: -3 },
  head: { turn: 24, nod: 2, tilt: 0 },
  standL: { at: [17, 0, 16], turn: 8 },
  standR: { at: [-16, 0, -9], turn: 26 },
  props: { gun: { at: [-9, 20, 22], along: [0.62, 0.5, 0.42], open: 0 } },
};

/** The shooter faces the viewer and holds the gun upright beside the shoulder. */
export const proud: Pose = holdingGun({
  place: [0, 85, 0],
  hips: { twist: -6, tilt: 4 },
  spine: { side: -6, twist: 8, bend: -2 },
  head: { tilt: -5, turn: 4 },
  standL: { at: [15, 0, 8], turn: 20 },
  standR: { at: [-13, 0, 0], turn: 20 },
  props: { gun: { at: [-17, 17, 17], along: [-0.3, 0.95, 0.1] } },
});

const key = (time: number, pose: Pose): Change => {
  const { place, hips, spine, head, standL, standR, props } = pose;
  return { time, place, hips, spine, head, standL, standR, props };
};

/** Frames 0 to 9: the shooter raises the gun from the resting position to the shoulder. */
export const raiseGun = movement(
  changing([key(0, rest), key(7, aiming({ up: 13 })), key(9, aiming({ up: 11 }))]),
  (pose) => holdingGun(pose),
);

const opening = changing([
  key(0, aiming({ up: 11 })),
  { time: 5, ...rest, props: { gun: { at: [-10, 18, 20], along: [0.55, 0.1, 0.72], open: 0 } } },
  { time: 8, head: { turn: 22, nod: 22 }, props: { gun: { open: 46 } } },
  { time: 17, props: { gun: { open: 46 } } },
  { time: 20, head: { turn: 24, nod: 6 }, props: { gun: { open: 0, along: [0.55, 0.24, 0.72] } } },
  key(24, rest),
]);
/** The left hand moves from the barrels to the pouch at the hip, to the open gun, and back to the barrels. */
const hand = movement(
  changing([
    { time: 8, holdL: { at: [12, 14, 34] } },
    { time: 11, holdL: { at: [16, 2, 14] } },
    { time: 15, holdL: { at: [-1, 23, 27] } },
    { time: 17, holdL: { at: [3, 16, 32] } },
  ]),
);
/** Frames 0 to 24: the shooter opens the gun, puts two cartridges in, closes it and rests. */
export const reload = movement(opening, (pose, time) => {
  const gun = { ...pose.props!.gun!, loaded: time >= 15 && time < 20 };
  return holdingGun({ ...pose, props: { gun } }, time > 8 && time < 18 ? hand.at(time).holdL!.at : undefined);
});
