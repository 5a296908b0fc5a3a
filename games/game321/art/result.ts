import type { Pose } from '../../../art/figures/body/pose.ts';
import { beaten, cheering } from '../../../art/figures/feelings.ts';
import { hero } from '../../../art/figures/hero.ts';
import { MOODS } from '../../../art/figures/index.ts';
import { proud } from '../../../art/figures/movements/clay-shooting.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import { drawn, numberSlot } from '../../../art/ui/index.ts';
import { SHOOTER } from './parts/shooter.ts';

/** Pixels per canvas unit in the pictures of the shooter. */
const FINE = 1.4;
const FIGURE = { w: 300 * FINE, h: 500 * FINE, px: 400 * FINE, who: SHOOTER };
const SLOT = { w: 400, h: 124 };

/** One hand holds the gun with its barrels up. The other hand is a raised fist. */
const { holdL: _, ...gunUp } = proud;
const glad: Pose = { ...gunUp, head: cheering.head, armL: cheering.armL, hands: { L: 'fist', R: 'grip' } };

export default [
  atlas({
    file: 'sprites/result.webp',
    quality: 88,
    frames: {
      score_slot: drawn(SLOT.w, SLOT.h, (paper) => numberSlot(paper, [2, 2, SLOT.w - 4, SLOT.h - 6])),
      hero_glad: hero({ ...FIGURE, pose: glad, mood: MOODS.happy }),
      hero_sad: hero({ ...FIGURE, yaw: 12, pose: beaten, mood: MOODS.sad }),
    },
  }),
] satisfies Recipe[];
