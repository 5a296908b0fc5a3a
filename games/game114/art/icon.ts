import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { ball, football, trophy } from '../../../art/world/index.ts';

export default [
  gameIcon(['#FFD45A', '#C9361F'], (paper) => {
    putThing(
      paper,
      trophy(Math.round(66 * paper.k), Math.round(74 * paper.k), { metal: 'gold', noShadow: true }),
      50,
      45,
      66,
    );
    putThing(paper, ball(football(), Math.round(42 * paper.k)), 72, 74, 38);
  }),
] satisfies Recipe[];
