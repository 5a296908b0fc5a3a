import { length3, sub3, type Vec3 } from '../../base/maths.ts';
import { local } from '../render/frame.ts';
import { Material } from '../render/materials.ts';
import { Join, type Spot } from '../render/model.ts';
import { Part, type Side } from '../render/part.ts';
import { type Body, bare } from './anatomy.ts';
import { SIDES } from './bones.ts';
import { boot } from './boot.ts';
import { toesUp } from './plant.ts';
import type { Pose } from './pose.ts';

/** Shorts with longer legs than this are trousers. */
const TROUSERS = 40;

export function legs(b: Body, pose: Pose): void {
  for (const [name, side] of SIDES) {
    const joints = b.joints[name];
    const thigh = new Part(b.model, joints.hip, 1, side);
    const shin = new Part(b.model, joints.knee, 1, side);
    if (b.cut.legs < TROUSERS) bareLeg(b, thigh, shin);
    sock(b, shin);
    const ankle = new Part(b.model, joints.ankle, 1, side).at(0, 6.6 * (b.build.foot - 1), 0);
    boot(new Part(b.model, ankle.frame, b.build.foot, side), toesUp(pose, name));
  }
  shorts(b);
}

function bareLeg({ model, bones, build, limb }: Body, thigh: Part, shin: Part): void {
  model.group(Material.skin, bare);
  thigh.cone([0, -14, 0], [0, -bones.thigh, 0.6], 8.2 * limb, 6 * limb);
  thigh.oval([0.8, -24 * build.leg, 2.4], [8 * limb, 13, 7.6 * limb], 4); // muscle at the front
  thigh.oval([0, -25 * build.leg, -3], [6.5 * limb, 12, 6 * limb], 4); // muscle at the back
  shin.ball([0, 0.4, 1.6], 5.5 * limb, 3);
  shin.cone([0, 0, 0], [0, -bones.shin, 0], 5.4 * limb, 3.7 * limb, 2);
}

/** A sock around the lower leg, with the calf muscle high up at the back. */
export function sock({ bones, limb, cut }: Body, shin: Part): void {
  const top = cut.sock;
  shin.group(Material.sock, (x, y) => [x, (-y - top) / (bones.shin - top), 0]);
  shin.cone([0, -2, 0.6], [0, -bones.shin, 0], 6 * limb, 4.5 * limb);
  shin.oval([0.6, -13, -2.6], [6.4 * limb, 11.5, 6.2 * limb], 4);
  shin.oval([0, -12, 2.2], [5.2 * limb, 12, 4.6 * limb], 3);
  shin.trim([0, -top, 0], [0, 1, 0], 0.8);
  shin.ring([0.3, -top - 1.4, 0], 5.6 * limb, 6 * limb, 1.5, 0.8);
}

/** Shorts or trousers: the seat and both legs are one piece of cloth. */
export function shorts(b: Body): void {
  const { model, joints, bones, bulk, limb, cut } = b;
  const hips = new Part(model, joints.hips);
  model.group(Material.shorts, (p) => shortsSpot(b, p));
  hips.oval([0, 1.5, -0.6], [14.2 * bulk, 10, 10.4 * bulk]);
  for (const side of [-1, 1]) hips.oval([side * 5.6, -2.5, -4.4], [7, 7.6, 7], 4);
  for (const [name, side] of SIDES) {
    const thigh = new Part(model, joints[name].hip, 1, side);
    const shin = new Part(model, joints[name].knee, 1, side);
    if (cut.legs < TROUSERS) {
      thigh.drum([-0.6, 2, 0], [0.9, -cut.legs, 0.6], 8 * limb, (11.4 + cut.legs * 0.03) * limb, 0.7, 6);
      continue;
    }
    model.cone(thigh.point(-0.6, -3, 0), shin.point(0, 0, 0.6), 9.4 * limb, 7.2 * limb, 6);
    thigh.oval([0, -16, 1.5], [9.2 * limb, 15, 9.4 * limb], 4);
    shin.drum([0, 2, 0.4], [0, -cut.legs + bones.thigh, -1], 6.8 * limb, 7.4 * limb, 0.8, 4);
  }
  // Cut the shorts away under the shirt, so that the hem of the shirt is always visible.
  for (const side of [-4, 4])
    hips.drum([side * bulk, -4.6, -0.4], [side * bulk, 24, -0.4], 14.6 * bulk, 14.6 * bulk, 0.3, 0.4, Join.cut);
}

/** Texture coordinates of the shorts. w is the angle around the leg: 0 on its outer side, where the stripe is. */
function shortsSpot({ joints, bones, cut }: Body, p: Vec3): Spot {
  const inHips = local(joints.hips, p);
  let side: Side = inHips[0] > 0 ? 1 : -1;
  let inLeg = local(joints[side > 0 ? 'L' : 'R'].hip, p);
  if (cut.legs > TROUSERS) {
    const toKnee = (name: 'L' | 'R') => length3(sub3(joints[name].knee.o, p));
    side = toKnee('L') < toKnee('R') ? 1 : -1;
    const leg = joints[side > 0 ? 'L' : 'R'];
    inLeg = local(leg.hip, p);
    const inShin = local(leg.knee, p);
    if (inShin[1] < 0 && inLeg[1] < -bones.thigh * 0.8) inLeg = inShin;
  }
  const out = Math.abs(inLeg[0]) * (side * inLeg[0] >= 0 ? 1 : -1);
  return [inHips[0], inHips[1], Math.atan2(inLeg[2] + 1, out) / 1.57];
}
