import { add3, scale3 } from '../../base/maths.ts';
import { Material } from '../render/materials.ts';
import { Model } from '../render/model.ts';
import { Part } from '../render/part.ts';
import type { Mood, Who } from '../who.ts';
import { type Body, bare } from './anatomy.ts';
import { arms } from './arms.ts';
import { BONES } from './bones.ts';
import type { Build } from './build.ts';
import { head } from './head.ts';
import { legs } from './legs.ts';
import type { Pose } from './pose.ts';
import { props } from './props.ts';
import { shirt } from './shirt.ts';
import { misses, skeleton } from './skeleton.ts';

/** The joints and measures of a posed body. Its model is still empty. */
export function bareBones(pose: Pose, yaw: number, who: Who, build: Build): Body {
  const bones = { ...BONES, thigh: BONES.thigh * build.leg, shin: BONES.shin * build.leg };
  const cut = { sleeve: 17.5, legs: 21.5, sock: 7.5, ...who.cut };
  const bulk = who.bulk ?? 1;
  const joints = skeleton(pose, yaw, bones);
  const missed = Math.max(0, ...misses(pose, joints));
  if (missed > 2) throw new Error(`a hand is ${missed.toFixed(1)} beside what it should hold`);
  return {
    model: new Model(),
    bones,
    joints,
    build,
    bulk: bulk * (1 + (build.limb - 1) * 0.35),
    limb: build.limb * (0.5 + 0.5 * bulk),
    cut: { ...cut, legs: cut.legs * build.leg },
  };
}

/** A whole figure: joints from the pose, then legs, shirt, arms, props and head around them. */
export function body(pose: Pose, yaw: number, who: Who, mood: Mood, build: Build): Body {
  const b = bareBones(pose, yaw, who, build);
  const { model, joints } = b;
  legs(b, pose);
  shirt(b, who);
  arms(b, who, pose);
  const skull = new Part(model, joints.head);
  model.group(Material.skin, bare);
  model.cone(add3(joints.neck.o, scale3(joints.chest.y, -4)), skull.point(0, -8, -3), 6 * b.bulk, 5.4 * b.bulk);
  if (pose.props) props(model, joints, pose.props);
  const size = (who.headSize ?? 1) * build.head;
  head(new Part(model, skull.at(0, 14 * (size - 1.12), 0).frame, size), who, mood);
  return b;
}
