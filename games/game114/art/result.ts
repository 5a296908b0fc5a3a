import type { Pose } from '../../../art/figures/body/pose.ts';
import { beaten, cheering } from '../../../art/figures/feelings.ts';
import { hero } from '../../../art/figures/hero.ts';
import { MOODS } from '../../../art/figures/index.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import { trophy } from '../../../art/world/index.ts';
import { KEEPER } from './parts/kits.ts';

/** Pixels per game unit, and the height of the figure in game units. */
const FINE = 1.7;
const TALL = 232;
const FIGURE = { w: 260 * FINE, h: 320 * FINE, px: TALL * FINE, who: KEEPER };

const CUP = { w: 118, h: 131, foot: 166 };
/** Both hands hold the cup over the head. */
const lifting: Pose = {
  ...cheering,
  armL: { forward: 10, out: 160, elbow: 12 },
  armR: { forward: 10, out: 160, elbow: 12 },
  hands: 'open',
};

/** The keeper at the end of a tournament that he has lost, and of one that he has won. */
export default [
  atlas({
    file: 'images/heroes.webp',
    quality: 88,
    frames: {
      'hero/00': hero({ ...FIGURE, pose: beaten, yaw: -16, mood: MOODS.sad }),
      'hero/01': hero({
        ...FIGURE,
        pose: lifting,
        yaw: -6,
        mood: MOODS.happy,
        behind(c) {
          const [w, h] = [Math.round(CUP.w * FINE), Math.round(CUP.h * FINE)];
          c.drawImage(trophy(w, h, { metal: 'gold', noShadow: true }), -w / 2, -CUP.foot * FINE - h);
        },
      }),
    },
  }),
] satisfies Recipe[];
