import { newCanvas } from '../../../../art/base/canvas.ts';
import { handFrame } from '../../../../art/figures/body/reach.ts';
import { MOODS } from '../../../../art/figures/index.ts';
import { type CutOut, type CutOutPlan, cutOut, type Stage } from '../../../../art/figures/jointed/people/cut-out.ts';
import {
  bust,
  clothedThigh,
  foot,
  forearm,
  glove,
  inHands,
  pants,
  seat,
  shin,
  skullAlone,
  thigh,
  torso,
  upperArm,
} from '../../../../art/figures/jointed/people/limbs.ts';
import type { LimbPicture, Rig } from '../../../../art/figures/jointed/people/rig.ts';
import type { Mood, Who } from '../../../../art/figures/who.ts';
import { ball, football } from '../../../../art/world/index.ts';
import { BOOTS, HEADS, KEEPER, SHIRTS, SHORTS, SKINS, SOCKS } from './kits.ts';

// The striker and the keeper, cut into parts. The frames of each part have the size that the game expects.

const build = { head: 1.2, limb: 1.08, hand: 1.25, foot: 1.1, leg: 0.97 };
export const STRIKER: Stage & { yaw: number } = { build, scale: 1.02, pitch: 10, yaw: 150 };
export const GOALKEEPER: Stage & { yaw: number } = { build, scale: 0.68, pitch: 8, yaw: 0 };

/** A part with all its frames. */
export interface Part extends LimbPicture {
  /** Size of each frame in game units. */
  size: readonly [w: number, h: number];
  frames: CutOut[];
}

const hanging = { armR: { forward: 0, out: 0, elbow: 0 }, legR: { forward: 0, out: 0, twist: 0, knee: 0 } };
const astride = { legR: { forward: 0, out: 15, knee: 0 }, legL: { forward: 0, out: 15, knee: 0 } };

type Plan = Omit<CutOutPlan, 'pose' | 'yaw'> & Partial<CutOutPlan> & Pick<LimbPicture, 'stiff' | 'mirrored'>;
const partsOf =
  (stage: Stage & { yaw: number }) =>
  (name: string, { stiff, mirrored, ...plan }: Plan, looks: readonly Who[], moods: readonly Mood[] = [{}]): Part => {
    const frames = moods.flatMap((mood) => cutOut(stage, { pose: hanging, yaw: stage.yaw, ...plan }, looks, mood));
    return { name, size: plan.size, limb: plan.limb, cut: frames[0]!, frames, stiff, mirrored };
  };

export function striker(): Rig & Record<'arm' | 'leg' | 'trunk', Part[]> {
  const part = partsOf(STRIKER);
  const name = (what: string) => `striker_vurucu_${what}`;
  const all = <T extends object>(looks: Record<string, T>, more: Who = {}): Who[] =>
    Object.values(looks).map((look) => ({ ...more, ...look }));
  const shirts = all(SHIRTS, { number: 14, cut: { sleeve: 21.5 } });
  return {
    arm: [
      part(name('armwhite'), { limb: forearm('fist'), size: [12, 33], mirrored: true }, all(SKINS)),
      part(name('shoulderwhite_000'), { limb: upperArm, size: [17, 26], open: 7.4 }, shirts),
    ],
    leg: [
      part(name('legwhite_000'), { limb: thigh, size: [17, 24] }, all(SKINS)),
      part(name('shoe_000'), { limb: foot, size: [15, 12], stiff: true }, [BOOTS]),
      part(name('sockwhite_000'), { limb: shin, size: [16, 36] }, all(SOCKS)),
    ],
    trunk: [
      part(name('shortwhite'), { limb: pants, size: [38, 25], pose: astride, stiff: true }, all(SHORTS)),
      part(name('torsowhite'), { limb: torso, size: [39, 53], stiff: true }, shirts),
      // The heads have different shapes, so each one is cut out separately.
      heads(part, name('headblack')),
    ],
  };
}

function heads(part: ReturnType<typeof partsOf>, name: string): Part {
  const all = Object.values(HEADS).map((who) => part(name, { limb: skullAlone, size: [24, 26], stiff: true }, [who]));
  return { ...all[0]!, frames: all.flatMap(({ frames }) => frames) };
}

/** The ball in the keeper's hands, and the invisible box between his hands that deflects balls. */
export const BALL = 'keeper_goalkeeper_ball';
const BOX = 'keeper_goalkeeper_box_000';

export function keeper(): Rig & Record<'base' | 'arm' | 'leg' | 'trunk' | 'held', Part[]> {
  const part = partsOf(GOALKEEPER);
  const layer = (n: string) => `keeper_goalkeeper_layer_${n}`;
  const look = [KEEPER];
  const picture = ball(football(), 66);
  const frame: CutOut = { picture, from: [11, 5], to: [11, 17], scale: 1 };
  const box: CutOut = { picture: newCanvas(48, 48)[0], from: [8, 2], to: [8, 14], scale: 1 };
  return {
    base: [part(layer('2'), { limb: seat, size: [32, 22], stiff: true }, look)],
    leg: [
      part(layer('8'), { limb: clothedThigh, size: [17, 20] }, look),
      part(layer('5_000'), { limb: foot, size: [11, 11], yaw: 24, stiff: true, mirrored: true }, look),
      part(layer('3_000'), { limb: shin, size: [12, 30] }, look),
    ],
    trunk: [
      part(layer('1'), { limb: bust, size: [34, 62], stiff: true, room: 190 }, look, [MOODS.focus, MOODS.effort]),
    ],
    arm: [
      part(layer('7_000'), { limb: upperArm, size: [14, 16], open: 7 }, look),
      part(layer('6_000'), { limb: forearm('open'), size: [10, 17], open: 5.6 }, look),
      part(
        layer('4_000'),
        {
          limb: glove,
          size: [22, 16],
          lying: true,
          mirrored: true,
          turned: (joints) => handFrame(joints.R.wrist.o, [0, -1, 0], [0, 0, 1], -1),
        },
        look,
      ),
    ],
    held: [
      { name: BOX, size: [16, 16], limb: inHands, cut: box, frames: [box], stiff: true },
      { name: BALL, size: [22, 22], limb: inHands, cut: frame, frames: [frame, frame], stiff: true },
    ],
  };
}
