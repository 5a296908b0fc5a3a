import { add3, cross, mix3, smooth, sub3, unit3, type Vec3 } from '../../base/maths.ts';
import { between, direction, type Frame, moved, point, turnX, turnY } from '../render/frame.ts';
import type { Side } from '../render/part.ts';
import { BONES, type Bones, type LegFrames, SIDES, twoBones } from './bones.ts';
import type { Pose, Stand } from './pose.ts';

// Planted feet: a foot with a `Stand` keeps its place on the ground while the body moves above it.

/** Position of the toe joint relative to the ankle. When the heel rises, the foot turns about this joint. */
const TOE_JOINT: Vec3 = [0, -3.4, 9.5];
const ABOVE_SOLE = 3.2;

/** Length of the legs compared to normal ones. Steps and the height of the hips change by the same factor. */
const legScale = (bones: Bones) => (bones.thigh + bones.shin) / (BONES.thigh + BONES.shin);

const toesOf = (ground: Frame, { turn = 8 }: Stand, side: Side) => turnY(ground, side * turn);

function plantedFoot(ground: Frame, stand: Stand, side: Side, k: number): Frame {
  const [x, y, z] = stand.at;
  const foot = turnX(toesOf(ground, stand, side), stand.heel ?? 0);
  const joint = point(ground, x * k, y * k + ABOVE_SOLE, z * k);
  return { ...foot, o: sub3(joint, direction(foot, ...TOE_JOINT)) };
}

/** Position of the hips above planted feet, low enough for both legs to reach the ground. */
export function placedHips(pose: Pose, ground: Frame, turned: (f: Frame) => Frame, bones: Bones): Frame {
  const k = legScale(bones);
  const [x, y, z] = pose.place ?? [0, 90, 0];
  const root = moved(ground, x * k, y * k, z * k);
  const hips = turned(root);
  const long = (bones.thigh + bones.shin) * 0.992;
  let sink = 0;
  for (const [name, side] of SIDES) {
    const stand = pose[`stand${name}`];
    if (!stand) continue;
    const away = sub3(point(hips, side * bones.hip, 0, 0), plantedFoot(ground, stand, side, k).o);
    const high = Math.sqrt(Math.max(0, long * long - away[0] ** 2 - away[2] ** 2));
    sink = Math.max(sink, (away[1] - high) * (stand.hold ?? 1));
  }
  return { ...root, o: sub3(root.o, [0, sink, 0]) };
}

/** A leg with a planted foot. `free` is the leg at its own angles: `stand.hold` blends between the two. */
export function plantedLeg(
  ground: Frame,
  hips: Frame,
  stand: Stand,
  side: Side,
  bones: Bones,
  free: LegFrames,
): LegFrames {
  const share = stand.hold ?? 1;
  const foot = between(free.ankle, plantedFoot(ground, stand, side, legScale(bones)), share);
  const ahead = stand.knee ? direction(ground, ...stand.knee) : add3(hips.z, toesOf(ground, stand, side).z);
  const pole = mix3(free.hip.z, unit3(ahead), share);
  const { joint, end, aside } = twoBones(free.hip.o, foot.o, bones.thigh, bones.shin, pole);
  const bone = (from: Vec3, to: Vec3): Frame => {
    const y = unit3(sub3(from, to));
    const x = unit3(cross(y, aside));
    return { o: from, x, y, z: cross(x, y) };
  };
  return { hip: bone(free.hip.o, joint), knee: bone(joint, end), ankle: { ...foot, o: end } };
}

/** Degrees by which the toes bend up. The toes of a planted foot stay on the ground while its heel rises. */
export function toesUp(pose: Pose, name: 'L' | 'R'): number {
  const stand = pose[`stand${name}`];
  const planted = stand ? (stand.hold ?? 1) * smooth(8, 0, stand.at[1]) : 0;
  return pose[`leg${name}`]?.toe ?? Math.max(0, stand?.heel ?? 0) * planted;
}
