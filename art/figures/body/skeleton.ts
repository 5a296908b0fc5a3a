import { add3, dot, scale3, smooth } from '../../base/maths.ts';
import { type Frame, frame, moved, point, turnX, turnY, turnZ } from '../render/frame.ts';
import type { Side } from '../render/part.ts';
import { type ArmFrames, BONES, type Bones, type LegFrames, SIDES } from './bones.ts';
import { placedHips, plantedLeg } from './plant.ts';
import type { Arm, Leg, Pose } from './pose.ts';
import { heldArm, missed } from './reach.ts';

type Limbs = ArmFrames & LegFrames;

export interface Skeleton {
  /** A frame at the hips that stays upright: only the yaw turns it. */
  root: Frame;
  hips: Frame;
  waist: Frame;
  chest: Frame;
  neck: Frame;
  /** Centre of the skull. */
  head: Frame;
  L: Limbs;
  R: Limbs;
}

export function skeleton(pose: Pose, yaw: number, bones: Bones = BONES): Skeleton {
  const ground = turnY(frame(), yaw);
  const { roll = 0, lean = 0, tilt = 0, twist = 0 } = pose.hips ?? {};
  const hipsAt = (f: Frame) => turnY(turnZ(turnX(turnZ(f, roll), lean), tilt), twist);
  const root = standing(pose) ? placedHips(pose, ground, hipsAt, bones) : ground;
  const hips = hipsAt(root);
  const { waist, chest } = trunk(hips, reaching(pose, root, hips, bones), bones);

  const limbs = (name: 'L' | 'R', side: Side): Limbs => {
    const stand = pose[`stand${name}`];
    const free = leg(hips, pose[`leg${name}`] ?? {}, side, bones);
    return {
      ...armOf(pose, name, side, root, chest, bones),
      ...(stand ? plantedLeg(ground, hips, stand, side, bones, free) : free),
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
  return standing(pose) ? body : raise(body, pose.lie ?? (pose.air ?? 0) - lowestSole(body));
}

const standing = (pose: Pose) => pose.place || pose.standL || pose.standR;

type Spine = NonNullable<Pose['spine']>;

function trunk(hips: Frame, { bend = 0, side = 0, twist = 0 }: Spine, bones: Bones) {
  const curve = (f: Frame, share: number) => turnY(turnZ(turnX(f, bend * share), side * share), twist * share);
  const waist = curve(moved(hips, 0, bones.waist, 0), 0.45);
  return { waist, chest: curve(moved(waist, 0, bones.chest - bones.waist, 0), 0.55) };
}

export const REST_ARM = { forward: 8, out: 10, twist: 0, elbow: 20, wrist: 0, turn: 0, aside: 0 };
export const REST_LEG = { forward: 0, out: 4, twist: 6, knee: 4, ankle: 0 };

function arm(chest: Frame, angles: Arm, side: Side, bones: Bones): ArmFrames {
  const a = { ...REST_ARM, ...angles };
  const upper = turnY(turnZ(turnX(chest, -a.forward), side * a.out), side * a.twist);
  // The shoulder follows the upper arm.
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

function armOf(pose: Pose, name: 'L' | 'R', side: Side, root: Frame, chest: Frame, bones: Bones) {
  const hold = pose[`hold${name}`];
  const free = arm(chest, pose[`arm${name}`] ?? {}, side, bones);
  return hold ? heldArm(root, chest, hold, side, bones, free) : free;
}

function leg(hips: Frame, angles: Leg, side: Side, bones: Bones): LegFrames {
  const a = { ...REST_LEG, ...angles };
  const joint = moved(hips, side * bones.hip, 0, 0);
  const hip = turnY(turnZ(turnX(joint, -a.forward), side * a.out), side * a.twist);
  const knee = turnX(moved(hip, 0, -bones.thigh, 0), a.knee);
  return { hip, knee, ankle: turnX(moved(knee, 0, -bones.shin, 0), a.ankle) };
}

/** The pose's spine. It bends and turns further if the arms alone can't reach the places that the hands hold. */
function reaching(pose: Pose, root: Frame, hips: Frame, bones: Bones): Spine {
  const given = { bend: 0, side: 0, twist: 0, ...pose.spine };
  if (!pose.holdL && !pose.holdR) return given;
  const cost = (spine: typeof given) => {
    const { chest } = trunk(hips, spine, bones);
    let sum = 0;
    for (const [name, side] of SIDES) {
      const hold = pose[`hold${name}`];
      if (hold) sum += missed(armOf(pose, name, side, root, chest, bones), root, hold, side) ** 2;
    }
    for (const k of ['bend', 'side', 'twist'] as const) sum += 0.002 * (spine[k] - given[k]) ** 2;
    return sum;
  };
  let best = given;
  let least = cost(best);
  if (least < 0.5) return given;
  for (const step of [8, 8, 8, 4, 4, 2, 1])
    for (const k of ['bend', 'side', 'twist'] as const)
      for (const by of [-step, step]) {
        const tried = { ...best, [k]: best[k] + by };
        const c = cost(tried);
        if (c < least) [best, least] = [tried, c];
      }
  return best;
}

/**
 * Distances between the hands of a pose and the places that they hold. More than 2 is visible.
 * Hands that are still on their way don't count.
 */
export function misses(pose: Pose, joints = skeleton(pose, 0)): number[] {
  return SIDES.flatMap(([name, side]) => {
    const hold = pose[`hold${name}`];
    return hold && (hold.hold ?? 1) === 1 ? [missed(joints[name], joints.root, hold, side)] : [];
  });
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

/** Height of a sole above the ground. */
export const soleHeight = (limbs: Limbs) => Math.max(0, point(limbs.ankle, 0, -6, 4)[1]);
