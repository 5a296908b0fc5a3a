import { Material } from '../render/materials.ts';
import { Part, type Side } from '../render/part.ts';
import type { Who } from '../who.ts';
import { type Body, bare } from './anatomy.ts';
import { SIDES } from './bones.ts';
import { hand } from './hand.ts';
import { mitt } from './mitt.ts';
import type { Pose } from './pose.ts';

export function arms(b: Body, who: Who, pose: Pose): void {
  const { model, joints, bones, build, limb, cut } = b;
  const vest = !cut.sleeve;
  for (const [name, side] of SIDES) {
    const upper = new Part(model, joints[name].shoulder, 1, side);
    const fore = new Part(model, joints[name].elbow, 1, side);
    const wrist = joints[name].wrist;
    const grip = typeof pose.hands === 'object' ? pose.hands[name] : (pose.hands ?? 'relax');
    model.group(Material.skin, bare);
    if (cut.sleeve < 40) {
      upper.cone([0, vest ? -0.5 : -6, 0], [0, -bones.upperArm, 0], (vest ? 6.4 : 5.3) * limb, 4.2 * limb);
      upper.oval([0, -15, 1.6], [4.8 * limb, 9, 4.6 * limb], 3); // biceps
      if (vest) {
        const chest = new Part(model, joints.chest, 1, side);
        model.cone(chest.point(7, 15, -1.5), upper.frame.o, 5.2, 6.2 * limb, 4);
        chest.cone([8, 2, 0], [11, 9, 0], 6.5, 6.5, 5);
      }
      fore.cone([0, 0, 0], [0, -bones.forearm, 0], 4.3 * limb, 2.9 * limb, 2);
      fore.oval([0, -7.5, 0.4], [4.9 * limb, 8.5, 4.6 * limb], 3);
    } else fore.cone([0, 8 - bones.forearm, 0], [0, -bones.forearm, 0], 3 * limb, 2.9 * limb);
    if (pose.props?.mitt === name) {
      mitt(new Part(model, wrist, 0.6 + 0.4 * build.hand, -side as Side));
      continue;
    }
    // The x axis of a hand points to the palm, which faces the body. So the hand gets the opposite side of its arm.
    if (!who.gloves) {
      hand(new Part(model, wrist, build.hand, -side as Side), grip, Material.skin, bare);
      continue;
    }
    const size = 1.5 * (0.35 + 0.65 * build.hand);
    const glove = new Part(model, wrist, size, -side as Side);
    model.group(Material.cuff, () => [0, 0, 0]);
    model.drum(
      new Part(model, wrist).point(0, 6, 0),
      new Part(model, wrist).point(0, -0.5, 0),
      3.2 * size,
      2.9 * size,
      0.8,
    );
    hand(glove, grip, Material.glove, (x, y, z) => {
      const pad = x * size < -0.3 && y < -3 && y > -8.2 && Math.abs(z) < 2.6;
      return [x, y, pad ? 1 : 0];
    });
  }
}
