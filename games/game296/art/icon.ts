import { figure, inPlace, MOODS, PENALTY, penalty } from '../../../art/figures/index.ts';
import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { ball, football } from '../../../art/world/index.ts';
import { striker } from './parts/people.ts';

/** The game's icon: the striker kicks the ball. */
export default [
  gameIcon(['#FFE9A8', '#F2762A'], (paper) => {
    const shown = figure({
      pose: inPlace(penalty.at(PENALTY.strike + 0.06)).pose,
      yaw: 52,
      who: striker,
      mood: MOODS.effort,
      px: 96,
      density: paper.k,
      w: 1.1,
      h: 1.1,
    });
    putThing(paper, shown, 44, 50, 106);
    putThing(paper, ball(football(), Math.round(40 * paper.k)), 80, 74, 34);
  }),
] satisfies Recipe[];
