import { clamp, lerp, mix3, smooth, type Vec3 } from '../../base/maths.ts';
import { local, point, turnX } from '../render/frame.ts';
import { Material } from '../render/materials.ts';
import { Join, type Spot } from '../render/model.ts';
import { Part } from '../render/part.ts';
import type { Who } from '../who.ts';
import type { Body } from './anatomy.ts';
import { SIDES } from './bones.ts';

/** Sleeves longer than this cover the elbow. */
const LONG = 30;

/** Ribs, belly, shoulders and sleeves are one smooth body. The hem is cut flat and is wider than the waist. */
export function shirt(b: Body, who: Who, sleeves = true): void {
  const { model, joints, build, bulk, limb, cut, bones } = b;
  const hips = new Part(model, joints.hips);
  const waist = new Part(model, joints.waist);
  const chest = new Part(model, joints.chest);
  const slim = who.waist ?? 1;
  model.group(Material.shirt, (p) => shirtSpot(b, p), build.limb > 1.2 ? undefined : (p) => folds(b, p));
  const ribs = bulk * (0.6 + 0.4 * slim);
  chest.oval([0, 2.5, 0.2], [17.2 * ribs, 16.5, 12 * bulk]);
  chest.oval([0, 4.5, 3.2], [14.5 * ribs, 8.5, 10 * bulk], 3);
  waist.oval([0, -1, 0.2], [13.9 * bulk * slim, 14, 10.4 * bulk * slim], 8);
  hips.oval([0, -3.5, -0.4], [19 * bulk, 15, 15.4 * bulk], 6);
  for (const [name, side] of SIDES) {
    const half = new Part(model, joints.chest, 1, side);
    const arm = new Part(model, joints[name].shoulder, 1, side);
    const fore = new Part(model, joints[name].elbow, 1, side);
    const slope = mix3(arm.frame.o, half.point(12, 14, -1), 0.4);
    model.cone(half.point(4, 16.5, -2), slope, 4.8, 6.6 * bulk, 5);
    if (!sleeves) continue;
    if (!cut.sleeve) {
      half.cone([20, 3, 0], [21.5, 22, 0], 7.4, 6.6, 1.2, Join.cut); // a vest's arm hole
      continue;
    }
    model.cone(half.point(9, 7, 0), arm.point(0, -2, 0), 8, 7.6 * limb, 5);
    if (cut.sleeve > LONG) {
      model.cone(arm.frame.o, fore.frame.o, 6.6 * limb, 5.2 * limb, 4);
      fore.drum([0, 1, 0], [0, bones.upperArm - cut.sleeve, 0], 5.2 * limb, 4.7 * limb, 0.7, 3);
    } else arm.drum([0, 1, 0], [0.5, -cut.sleeve, 0], 6.6 * limb, 8 * limb, 0.6, 5);
  }
  hips.trim([0, -5, 0], [0, -1, 0], 0.8);
  model.ball(joints.neck.o, 5.6, 1, Join.cut);
  model.group(Material.trim);
  model.ring({ ...turnX(joints.neck, 16), o: point(joints.neck, 0, 0.2, 0) }, [0, 0, 0.8], 7.3, 7.5, 1.5);
}

/**
 * Texture coordinates of the shirt. On the trunk, u goes from −1 to 1 across the chest, and v from 0 at the hem to 1 at
 * the shoulder. On a sleeve, v goes from 0 at the shoulder to 1 at the sleeve's end.
 */
function shirtSpot({ joints, cut, limb, bones }: Body, p: Vec3): Spot {
  const inChest = local(joints.chest, p);
  for (const [name, side] of SIDES) {
    if (!cut.sleeve) break;
    const q = local(joints[name].shoulder, p);
    const onArm = q[1] < -1.5 && q[1] > -30 && Math.hypot(q[0], q[2]) < 9.4 * limb;
    if (onArm && inChest[0] * side > 12.2 - 0.25 * Math.max(0, inChest[1]))
      return [side, -q[1] / Math.max(17.5, cut.sleeve), Math.atan2(q[2], q[0] * side) / 1.57, Material.sleeve];
  }
  for (const [name, side] of SIDES) {
    if (cut.sleeve <= LONG) break;
    const q = local(joints[name].elbow, p);
    if (q[1] < 3 && Math.hypot(q[0], q[2]) < 7 * limb)
      return [side, (bones.upperArm - q[1]) / cut.sleeve, Math.atan2(q[2], q[0] * side) / 1.57, Material.sleeve];
  }
  const inHips = local(joints.hips, p);
  const t = smooth(0, 30, inHips[1]);
  const height = inHips[1] < 8 ? inHips[1] + 4 : inChest[1] + bones.chest + 4;
  return [lerp(inHips[0], inChest[0], t) / 17.5, clamp(height / 50), lerp(inHips[2], inChest[2], t) + 0.5];
}

function folds({ joints }: Body, p: Vec3): number {
  const [x, y, z] = local(joints.hips, p);
  const wave = Math.sin(y * 0.62 + Math.abs(x) * 0.34 + 1.2 * Math.sin(x * 0.16 + z * 0.12) + z * 0.12);
  return 0.42 * smooth(-4, 4, y) * smooth(34, 14, y) * wave;
}
