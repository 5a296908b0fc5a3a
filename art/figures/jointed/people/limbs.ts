import { mix3, unit3, type Vec3 } from '../../../base/maths.ts';
import { type Body, bare } from '../../body/anatomy.ts';
import { boot } from '../../body/boot.ts';
import { hand } from '../../body/hand.ts';
import { head } from '../../body/head.ts';
import { shorts, sock } from '../../body/legs.ts';
import type { Grip } from '../../body/pose.ts';
import { shirt } from '../../body/shirt.ts';
import type { Skeleton } from '../../body/skeleton.ts';
import { type Frame, point } from '../../render/frame.ts';
import { Material } from '../../render/materials.ts';
import { Part, type Side } from '../../render/part.ts';
import type { Mood, Who } from '../../who.ts';

// A puppet is a figure in separate pieces: each limb has its own picture, which is attached to a bone.

/** A piece of a puppet. It reaches from one point of its bone to another. Both are in the bone's coordinates. */
export interface Limb {
  bone: (joints: Skeleton, side: 'L' | 'R') => Frame;
  from: Vec3;
  to: Vec3;
  /** Adds the limb's shapes to the body's model. For limbs that exist twice, it always draws the right one. */
  shape: (b: Body, who: Who, mood: Mood) => void;
}

const R: Side = -1;
const right = (b: Body, joint: 'shoulder' | 'elbow' | 'wrist' | 'hip' | 'knee' | 'ankle') =>
  new Part(b.model, b.joints.R[joint], 1, R);

function skull(b: Body, who: Who, mood: Mood): void {
  const size = (who.headSize ?? 1) * b.build.head;
  const middle = new Part(b.model, b.joints.head);
  head(new Part(b.model, middle.at(0, 14 * (size - 1.12), 0).frame, size), who, mood);
}

const trunk = (b: Body, who: Who) => shirt({ ...b, cut: { ...b.cut, sleeve: 0 } }, who, false);

export const skullAlone: Limb = { bone: (j) => j.head, from: [0, -14, 0], to: [0, 16, 0], shape: skull };

export const torso: Limb = { bone: (j) => j.chest, from: [0, 18, 0], to: [0, -34, 0], shape: trunk };

/** Head and trunk in one piece. */
export const bust: Limb = {
  ...torso,
  shape(b, who, mood) {
    trunk(b, who);
    b.model.group(Material.skin, bare);
    b.model.cone(b.joints.neck.o, new Part(b.model, b.joints.head).point(0, -8, -3), 6 * b.bulk, 5.4 * b.bulk);
    skull(b, who, mood);
  },
};

/** Shorts with both legs. They turn with the thighs. */
export const pants: Limb = {
  bone: (j) => ({ ...j.hips, y: unit3(mix3(j.hips.y, mix3(j.L.hip.y, j.R.hip.y, 0.5), 0.85)) }),
  from: [0, 8, 0],
  to: [0, -20, 0],
  shape: (b) => shorts({ ...b, limb: b.limb * 0.9 }),
};

/** Shorts without legs, for thighs that have their own piece of cloth. */
export const seat: Limb = {
  ...pants,
  shape(b) {
    const hips = new Part(b.model, b.joints.hips);
    b.model.group(Material.shorts, () => [0, 0, 1]);
    hips.oval([0, 0, -0.6], [16.6 * b.bulk, 11, 10.8 * b.bulk]);
    hips.cone([-7, -7, -1], [7, -7, -1], 8.4, 8.4, 6);
  },
};

/** The place between both hands, for a thing that they hold. */
export const inHands: Pick<Limb, 'bone' | 'from' | 'to'> = {
  bone(j) {
    const [a, b] = [point(j.L.wrist, 0, -9, 0), point(j.R.wrist, 0, -9, 0)];
    return { ...j.chest, o: mix3(a, b, 0.5) };
  },
  from: [0, 6, 0],
  to: [0, -6, 0],
};

/** A sleeve. Short ones end just above the elbow. */
export const upperArm: Limb = {
  bone: (j, side) => j[side].shoulder,
  from: [0, 0, 0],
  to: [0, -27, 0],
  shape(b) {
    const arm = right(b, 'shoulder');
    const long = b.cut.sleeve > 30;
    const end = long ? b.bones.upperArm + 1 : b.cut.sleeve;
    b.model.group(Material.sleeve, (p) => {
      const [x, y, z] = arm.local(p);
      return [R, -y / b.cut.sleeve, Math.atan2(z, -x) / 1.57];
    });
    arm.ball([0.8, 0, 0], 7.2 * b.limb);
    if (long) arm.cone([0, 0, 0], [0, -end, 0], 7.3 * b.limb, 5.4 * b.limb, 4);
    else arm.drum([0, 1, 0], [0.4, -end, 0], 6.7 * b.limb, 7.8 * b.limb, 0.6, 5);
  },
};

export const forearm = (grip: Grip): Limb => ({
  bone: (j, side) => j[side].elbow,
  from: [0, 0, 0],
  to: [0, -24, 0],
  shape(b, who) {
    const fore = right(b, 'elbow');
    if (b.cut.sleeve > 30) {
      b.model.group(Material.sleeve, (p) => {
        const [x, y, z] = fore.local(p);
        return [R, (b.bones.upperArm - y) / b.cut.sleeve, Math.atan2(z, -x) / 1.57];
      });
      fore.cone([0, 0, 0], [0, -b.bones.forearm + 4, 0], 5.4 * b.limb, 4.7 * b.limb);
      return;
    }
    b.model.group(Material.skin, bare);
    fore.cone([0, 3, 0], [0, -b.bones.forearm, 0], 5 * b.limb, 3.1 * b.limb, 2);
    fore.oval([0, -7.5, 0.4], [4.9 * b.limb, 8.5, 4.7 * b.limb], 3);
    if (!who.gloves) hand(new Part(b.model, b.joints.R.wrist, b.build.hand, 1), grip, Material.skin, bare);
  },
});

/** The open glove of a goalkeeper. */
export const glove: Limb = {
  bone: (j, side) => j[side].wrist,
  from: [0, 2, 0],
  to: [0, -14, 0],
  shape(b) {
    const size = 1.5 * (0.35 + 0.65 * b.build.hand);
    const wrist = new Part(b.model, b.joints.R.wrist);
    b.model.group(Material.cuff, () => [0, 0, 0]);
    b.model.drum(wrist.point(0, 6, 0), wrist.point(0, -0.5, 0), 3.3 * size, 2.9 * size, 0.8);
    hand(new Part(b.model, wrist.frame, size, 1), 'open', Material.glove, (x, y, z) => {
      const pad = x * size < -0.3 && y < -3 && y > -8.2 && Math.abs(z) < 2.6;
      return [x, y, pad ? 1 : 0];
    });
  },
};

/** A bare thigh down to the knee. The shorts cover its upper end. */
export const thigh: Limb = {
  bone: (j, side) => j[side].hip,
  from: [0, -6, 0],
  to: [0, -39, 0],
  shape(b) {
    const { limb, bones, build } = b;
    const leg = right(b, 'hip');
    b.model.group(Material.skin, bare);
    leg.cone([0, -10, 0], [0, -bones.thigh, 0.6], 8.2 * limb, 6.2 * limb);
    leg.oval([0.8, -24 * build.leg, 2.4], [8 * limb, 13, 7.6 * limb], 4);
    leg.oval([0, -25 * build.leg, -3], [6.5 * limb, 12, 6 * limb], 4);
  },
};

/** A thigh with its own leg of the shorts, so that the cloth follows every movement. */
export const clothedThigh: Limb = {
  ...thigh,
  shape(b, who, mood) {
    thigh.shape(b, who, mood);
    const leg = right(b, 'hip');
    b.model.group(Material.shorts, (p) => {
      const [x, y, z] = leg.local(p);
      return [x, y, Math.atan2(z + 1, -x) / 1.57];
    });
    leg.drum([-0.4, 4, 0], [0.9, -b.cut.legs, 0.6], 9.4 * b.limb, (11.2 + b.cut.legs * 0.03) * b.limb, 0.7, 4);
  },
};

export const shin: Limb = {
  bone: (j, side) => j[side].knee,
  from: [0, 0, 0],
  to: [0, -38, 0],
  shape: (b) => sock({ ...b, cut: { ...b.cut, sock: 3 } }, right(b, 'knee')),
};

export const foot: Limb = {
  bone: (j, side) => j[side].ankle,
  from: [0, -3, -5],
  to: [0, -3, 14],
  shape(b) {
    const ankle = right(b, 'ankle').at(0, 6.6 * (b.build.foot - 1), 0);
    boot(new Part(b.model, ankle.frame, b.build.foot, R), 0, false);
  },
};
