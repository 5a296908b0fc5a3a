import { add3, cross, dot, length3, mix3, scale3, smooth, sub3, unit3, type Vec3 } from '../../base/maths.ts';
import { between, direction, type Frame, point } from '../render/frame.ts';
import type { Side } from '../render/part.ts';
import { type ArmFrames, type Bones, twoBones } from './bones.ts';
import type { Hold } from './pose.ts';

// Hands with a `Hold`: shoulder and elbow move so that the hand reaches its place.

/** Centre of a bar in a closed hand, relative to the wrist. */
const palmCentre = (side: Side): Vec3 => [-side * 3.4, -7.6, 0.4];
/** Greatest distance by which the shoulder follows an arm that reaches far. */
const BLADE = 7;

/** An arm whose hand has a `Hold`. `free` is the arm at its own angles: `hold.hold` blends between the two. */
export function heldArm(root: Frame, chest: Frame, hold: Hold, side: Side, bones: Bones, free: ArmFrames): ArmFrames {
  const inBody = (v: Vec3) => direction(root, ...v);
  const share = hold.hold ?? 1;
  const target = mix3(free.wrist.o, point(root, ...hold.at), share);
  const socket = point(chest, side * bones.shoulder, bones.shoulderHeight, 0);
  const away = sub3(target, socket);
  const reach = unit3(away);
  const lift = 4 * smooth(-0.2, 0.9, dot(reach, chest.y));
  const missing = length3(away) - (bones.upperArm + bones.forearm + 3);
  const stretch = 2.5 + Math.min(BLADE, Math.max(0, missing));
  const shoulder = mix3(free.shoulder.o, add3(socket, add3(scale3(reach, stretch), scale3(chest.y, lift))), share);
  const freePole = unit3(sub3(free.elbow.o, mix3(free.shoulder.o, free.wrist.o, 0.5)));
  const pole = mix3(freePole, unit3(inBody(hold.elbow ?? [side * 0.6, -1, -0.2])), share);
  const limbs = hold.along
    ? closedRound(target, unit3(inBody(hold.along)), shoulder, pole, side, bones)
    : bentArm(shoulder, target, bones, pole);
  if (hold.fingers && hold.palm) limbs.wrist = handFrame(limbs.wrist.o, inBody(hold.fingers), inBody(hold.palm), side);
  if (share < 1) limbs.wrist = { ...between(free.wrist, limbs.wrist, share), o: limbs.wrist.o };
  return limbs;
}

/** Distance between a hand and the place of its `Hold`. */
export function missed({ wrist }: ArmFrames, root: Frame, hold: Hold, side: Side): number {
  const hand = hold.along ? point(wrist, ...palmCentre(side)) : wrist.o;
  return length3(sub3(hand, point(root, ...hold.at))) * (hold.hold ?? 1);
}

/** Frame of a wrist, from the directions of the fingers and of the palm. */
export function handFrame(o: Vec3, fingers: Vec3, palm: Vec3, side: Side): Frame {
  const y = scale3(unit3(fingers), -1);
  const x = scale3(unit3(sub3(palm, scale3(y, dot(palm, y)))), -side);
  return { o, x, y, z: cross(x, y) };
}

/** Rounds of the search in `closedRound`, from coarse to fine: steps to either side, and their range in radians. */
const ROUNDS = [
  [24, Math.PI],
  [12, 0.15],
  [12, 0.015],
] as const;

/** An arm whose hand is closed around a bar, at the angle that keeps wrist and forearm as straight as possible. */
function closedRound(target: Vec3, along: Vec3, shoulder: Vec3, pole: Vec3, side: Side, bones: Bones): ArmFrames {
  const first = unit3(cross(along, Math.abs(along[1]) < 0.9 ? [0, 1, 0] : [1, 0, 0]));
  const second = cross(along, first);
  const turned = (angle: number) => {
    const y = add3(scale3(first, Math.cos(angle)), scale3(second, Math.sin(angle)));
    const hand = { x: cross(y, along), y, z: along };
    const wrist = sub3(target, direction({ o: target, ...hand }, ...palmCentre(side)));
    const limbs = bentArm(shoulder, wrist, bones, pole);
    const missing = length3(sub3(wrist, limbs.wrist.o));
    limbs.wrist = { o: limbs.wrist.o, ...hand };
    return { angle, limbs, strain: missing - dot(limbs.elbow.y, y) };
  };
  let best = turned(0);
  for (const [steps, width] of ROUNDS) {
    const middle = best.angle;
    for (let i = -steps; i <= steps; i++) {
      const next = turned(middle + (i / steps) * width);
      if (next.strain < best.strain) best = next;
    }
  }
  return best.limbs;
}
function bentArm(shoulder: Vec3, target: Vec3, bones: Bones, pole: Vec3): ArmFrames {
  const { joint, end } = twoBones(shoulder, target, bones.upperArm, bones.forearm, pole);
  const y = unit3(sub3(shoulder, joint));
  const fore = unit3(sub3(end, joint));
  const z = unit3(sub3(fore, scale3(y, dot(fore, y))));
  const x = cross(y, z);
  const back = scale3(fore, -1);
  const lower = { x, y: back, z: cross(x, back) };
  return { shoulder: { o: shoulder, x, y, z }, elbow: { o: joint, ...lower }, wrist: { o: end, ...lower } };
}
