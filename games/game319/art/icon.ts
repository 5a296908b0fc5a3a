import { figure, MOODS, sway } from '../../../art/figures/index.ts';
import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { KEEPER } from './parts/kits.ts';

/** The game's icon: the keeper waits for the ball and shows both palms. */
export default [
  gameIcon(['#5CC8FF', '#1A57AE'], (paper) => {
    const shown = figure({
      pose: sway.at(0),
      who: KEEPER,
      mood: MOODS.happy,
      px: 130,
      density: paper.k,
      w: 0.8,
      h: 0.8,
      middle: [0, 118],
    });
    putThing(paper, shown, 50, 56, 126);
  }),
] satisfies Recipe[];
