import { beaten, cheering } from '../../../art/figures/feelings.ts';
import { hero } from '../../../art/figures/hero.ts';
import { MOODS } from '../../../art/figures/index.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import { drawn, numberSlot } from '../../../art/ui/index.ts';
import { KEEPER } from './parts/kits.ts';

/** Pixels per canvas unit in the pictures of the keeper. */
const FINE = 1.5;
const FIGURE = { w: 340 * FINE, h: 560 * FINE, px: 440 * FINE, yaw: 12, who: KEEPER };
const SLOT = { w: 400, h: 140 };

export default [
  atlas({
    file: 'sprites/result.webp',
    quality: 88,
    frames: {
      score_slot: drawn(SLOT.w, SLOT.h, (paper) => numberSlot(paper, [2, 2, 396, 134])),
      hero_glad: hero({ ...FIGURE, pose: cheering, mood: MOODS.happy }),
      hero_sad: hero({ ...FIGURE, pose: beaten, mood: MOODS.sad }),
    },
  }),
] satisfies Recipe[];
