import type { Canvas } from '../../base/canvas.ts';
import { inPlace, PATTERNS, PEOPLE, penalty, type Who } from '../../figures/index.ts';
import { cutOut, DENSITY } from '../../figures/jointed/people/cut-out.ts';
import {
  foot,
  forearm,
  type Limb,
  pants,
  shin,
  skullAlone,
  thigh,
  torso,
  upperArm,
} from '../../figures/jointed/people/limbs.ts';
import { type LimbPicture, lay } from '../../figures/jointed/people/rig.ts';
import { board, GRASS, K } from './board.ts';

const STAGE = { build: { head: 1.2, limb: 1.08, hand: 1.25, foot: 1.1, leg: 0.97 }, scale: 1.02, pitch: 10 };
const YAW = 150;
const WHO: Who = {
  ...PEOPLE.rusty,
  shirt: ['#e8323c', '#ffffff'],
  pattern: PATTERNS.hoops,
  shorts: ['#ffffff', '#e8323c'],
  number: 10,
  cut: { sleeve: 21.5 },
};
const HANGING = { armR: { forward: 0, out: 0, elbow: 0 }, legR: { forward: 0, out: 0, twist: 0, knee: 0 } };

const part = (limb: Limb, size: readonly [number, number], more: Partial<LimbPicture> & { open?: number } = {}) => {
  const { open, ...looks } = more;
  const [cut] = cutOut(STAGE, { limb, size, pose: HANGING, yaw: YAW, open }, [WHO]);
  return { name: '', limb, cut: cut!, ...looks };
};

/** The separate body parts of a footballer, and the same parts put together for a kick. */
export const limbs = (): Canvas =>
  board(780, 210, GRASS, (c) => {
    const rig = {
      arm: [part(forearm('fist'), [12, 33], { mirrored: true }), part(upperArm, [17, 26], { open: 7.4 })],
      leg: [part(thigh, [17, 24]), part(foot, [15, 12], { stiff: true }), part(shin, [16, 36])],
      trunk: [pants, torso, skullAlone].map((limb, i) =>
        part(
          limb,
          (
            [
              [38, 25],
              [39, 53],
              [24, 26],
            ] as const
          )[i]!,
          { stiff: true },
        ),
      ),
    };
    for (const [i, { cut }] of [...rig.arm, ...rig.leg, ...rig.trunk].entries())
      c.drawImage(
        cut.picture,
        (20 + (i % 4) * 56) * K,
        (20 + Math.floor(i / 4) * 90) * K,
        (cut.picture.width / DENSITY) * K,
        (cut.picture.height / DENSITY) * K,
      );
    for (const [i, time] of [0, 0.3, 0.95, 1.2, 1.6].entries())
      for (const { piece, x, y, angle, scaleX, scaleY } of lay(STAGE, rig, inPlace(penalty.at(time)).pose, YAW)) {
        c.save();
        c.translate((310 + i * 100 + x) * K, (190 + y) * K);
        c.rotate((angle * Math.PI) / 180);
        c.scale((scaleX * K) / DENSITY, (scaleY * K) / DENSITY);
        c.drawImage(piece.cut.picture, 0, 0);
        c.restore();
      }
  });
