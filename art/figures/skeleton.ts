import { add3, cross, dot, length3, scale3, smooth, sub3, unit3, type Vec3 } from '../base/maths.ts';
import { direction, type Frame, frame, moved, point, turnX, turnY, turnZ } from './frame.ts';
import type { Side } from './part.ts';
import type { Arm, Hold, Leg, Pose } from './pose.ts';

// Units are about centimetres. Athletic toy proportions: five heads tall, long legs.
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

interface Limbs {
  shoulder: Frame;
  elbow: Frame;
  wrist: Frame;
  hip: Frame;
  knee: Frame;
  ankle: Frame;
}
export interface Skeleton {
  /** The hips' place, upright, turned by the yaw only. */
  root: Frame;
  hips: Frame;
  waist: Frame;
  chest: Frame;
  neck: Frame;
  /** The middle of the skull. */
  head: Frame;
  L: Limbs;
  R: Limbs;
}

export const SIDES = [
  ['L', 1],
  ['R', -1],
] as const satisfies [string, Side][];

export function skeleton(pose: Pose, yaw: number, bones: Bones = BONES): Skeleton {
  const root = turnY(frame(), yaw);
  const { roll = 0, lean = 0, tilt = 0, twist = 0 } = pose.hips ?? {};
  const hips = turnY(turnZ(turnX(turnZ(root, roll), lean), tilt), twist);
  const { bend = 0, side = 0, twist: spineTwist = 0 } = pose.spine ?? {};
  const curve = (f: Frame, share: number) => turnY(turnZ(turnX(f, bend * share), side * share), spineTwist * share);
  const waist = curve(moved(hips, 0, bones.waist, 0), 0.45);
  const chest = curve(moved(waist, 0, bones.chest - bones.waist, 0), 0.55);

  const limbs = (name: 'L' | 'R', side: Side): Limbs => {
    const hold = pose[`hold${name}`];
    return {
      ...(hold ? heldArm(root, chest, hold, side, bones) : arm(chest, pose[`arm${name}`] ?? {}, side, bones)),
      ...leg(hips, pose[`leg${name}`] ?? {}, side, bones),
    };
  };
  const neckPlace = point(chest, 0, bones.neck, -1.5);
  const look = pose.head ?? {};
  const facing = turnZ(turnX(turnY(turnZ(root, look.roll ?? 0), look.turn ?? 0), look.nod ?? 0), look.tilt ?? 0);
  const head = moved({ ...facing, o: neckPlace }, 0, 20.5, 2.8);
  const body: Skeleton = {
    root,
    hips,
    waist,
    chest,
    neck: { ...chest, o: neckPlace },
    head,
    L: limbs('L', 1),
    R: limbs('R', -1),
  };
  return raise(body, pose.lie ?? (pose.air ?? 0) - lowestSole(body));
}

function arm(chest: Frame, angles: Arm, side: Side, bones: Bones): Pick<Limbs, 'shoulder' | 'elbow' | 'wrist'> {
  const a = { forward: 8, out: 10, twist: 0, elbow: 20, wrist: 0, turn: 0, aside: 0, ...angles };
  const upper = turnY(turnZ(turnX(chest, -a.forward), side * a.out), side * a.twist);
  // The collar bone follows the arm.
  const down = scale3(upper.y, -1);
  const up = dot(down, chest.y);
  const ahead = dot(down, chest.z);
  const out = dot(down, chest.x) * side;
  const shoulder = {
    ...upper,
    o: point(
      chest,
      side * (bones.shoulder - 2.6 * smooth(0.2, 1, up) - 2 * Math.max(0, ahead) + 0.6 * out),
      bones.shoulderHeight + 6.5 * smooth(-0.3, 1, up),
      4 * ahead - 0.5,
    ),
  };
  const elbow = turnX(moved(shoulder, 0, -bones.upperArm, 0), -a.elbow);
  const wrist = turnX(turnZ(turnY(moved(elbow, 0, -bones.forearm, 0), side * a.turn), side * a.aside), -a.wrist);
  return { shoulder, elbow, wrist };
}

function leg(hips: Frame, angles: Leg, side: Side, bones: Bones): Pick<Limbs, 'hip' | 'knee' | 'ankle'> {
  const a = { forward: 0, out: 4, twist: 6, knee: 4, ankle: 0, ...angles };
  const joint = moved(hips, side * bones.hip, 0, 0);
  const hip = turnY(turnZ(turnX(joint, -a.forward), side * a.out), side * a.twist);
  const knee = turnX(moved(hip, 0, -bones.thigh, 0), a.knee);
  return { hip, knee, ankle: turnX(moved(knee, 0, -bones.shin, 0), a.ankle) };
}

/** Where a bar runs through a closed hand, seen from the wrist. */
const palmCentre = (side: Side): Vec3 => [-side * 3.4, -7.6, 0.4];

function heldArm(root: Frame, chest: Frame, hold: Hold, side: Side, bones: Bones) {
  const inBody = (v: Vec3) => direction(root, ...v);
  const target = inBody(hold.at);
  const socket = point(chest, side * bones.shoulder, bones.shoulderHeight, 0);
  const reach = unit3(sub3(target, socket));
  const lift = 4 * smooth(-0.2, 0.9, dot(reach, chest.y));
  const shoulder = add3(socket, add3(scale3(reach, 2.5), scale3(chest.y, lift)));
  const pole = inBody(hold.elbow ?? [side * 0.6, -1, -0.2]);
  let limbs = bendTo(shoulder, target, bones, pole);
  if (hold.along) {
    // The wrist's place depends on the hand, and the hand on the forearm: a few rounds settle it.
    const along = unit3(inBody(hold.along));
    for (let i = 0; i < 3; i++) {
      const hand = closedHand(limbs, along);
      limbs = bendTo(shoulder, sub3(target, direction(hand, ...palmCentre(side))), bones, pole);
    }
    limbs.wrist = closedHand(limbs, along);
  }
  if (hold.fingers && hold.palm) limbs.wrist = handFrame(limbs.wrist.o, inBody(hold.fingers), inBody(hold.palm), side);
  return limbs;
}

/** A wrist from where the fingers point and where the palm looks. */
export function handFrame(o: Vec3, fingers: Vec3, palm: Vec3, side: Side): Frame {
  const y = scale3(unit3(fingers), -1);
  const x = scale3(unit3(sub3(palm, scale3(y, dot(palm, y)))), -side);
  return { o, x, y, z: cross(x, y) };
}

function closedHand(limbs: { elbow: Frame; wrist: Frame }, along: Vec3): Frame {
  const y = unit3(sub3(limbs.elbow.y, scale3(along, dot(limbs.elbow.y, along))));
  return { o: limbs.wrist.o, x: cross(y, along), y, z: along };
}

/** Two bones from a shoulder to a target, bent towards `pole`. */
function bendTo(shoulder: Vec3, target: Vec3, bones: Bones, pole: Vec3) {
  const a = bones.upperArm;
  const b = bones.forearm;
  const away = sub3(target, shoulder);
  const n = unit3(away);
  const d = Math.min(length3(away), a + b - 0.2);
  const hand = add3(shoulder, scale3(n, d));
  const along = (a * a - b * b + d * d) / (2 * d);
  const off = Math.sqrt(Math.max(0.01, a * a - along * along));
  const aside = unit3(sub3(pole, scale3(n, dot(pole, n))));
  const joint = add3(add3(shoulder, scale3(n, along)), scale3(aside, off));
  const y = unit3(sub3(shoulder, joint));
  const fore = unit3(sub3(hand, joint));
  const z = unit3(sub3(fore, scale3(y, dot(fore, y))));
  const x = cross(y, z);
  const back = scale3(fore, -1);
  const lower = { x, y: back, z: cross(x, back) };
  return { shoulder: { o: shoulder, x, y, z }, elbow: { o: joint, ...lower }, wrist: { o: hand, ...lower } };
}

function lowestSole(body: Skeleton): number {
  const soles = SIDES.flatMap(([name]) => [point(body[name].ankle, 0, -6.6, -5), point(body[name].ankle, 0, -6.6, 17)]);
  return Math.min(...soles.map((p) => p[1]));
}

function raise(body: Skeleton, by: number): Skeleton {
  const up = (f: Frame): Frame => ({ ...f, o: add3(f.o, [0, by, 0]) });
  const all = (limbs: Limbs): Limbs => ({
    shoulder: up(limbs.shoulder),
    elbow: up(limbs.elbow),
    wrist: up(limbs.wrist),
    hip: up(limbs.hip),
    knee: up(limbs.knee),
    ankle: up(limbs.ankle),
  });
  return {
    root: up(body.root),
    hips: up(body.hips),
    waist: up(body.waist),
    chest: up(body.chest),
    neck: up(body.neck),
    head: up(body.head),
    L: all(body.L),
    R: all(body.R),
  };
}

/** How far a sole is above the ground. */
export const soleHeight = (limbs: Limbs) => Math.max(0, point(limbs.ankle, 0, -6, 4)[1]);
