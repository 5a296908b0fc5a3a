import { beaten, cheering } from '../../../art/figures/feelings.ts';
import { hero } from '../../../art/figures/hero.ts';
import { MOODS } from '../../../art/figures/index.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import { FRIEND, KEEPER } from './parts/hero.ts';

/** The figures are drawn this many times larger, because screens have more pixels than the canvas. */
const FINE = 1.5;
const FIGURE = { w: 380 * FINE, h: 500 * FINE, px: 380 * FINE, yaw: 10, who: KEEPER, shade: 0 };

export default [
  atlas({
    file: 'sprites/result.webp',
    quality: 88,
    frames: {
      hero_glad: hero({ ...FIGURE, pose: cheering, mood: MOODS.happy }),
      friend_glad: hero({ ...FIGURE, who: FRIEND, pose: cheering, mood: MOODS.happy }),
      hero_sad: hero({ ...FIGURE, pose: beaten, mood: MOODS.sad }),
    },
  }),
] satisfies Recipe[];
