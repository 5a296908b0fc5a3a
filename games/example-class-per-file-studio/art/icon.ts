import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { ball, football, stadium } from '../../../art/world/index.ts';

export default [
  gameIcon(['#A9DCFF', '#2A58C8'], (paper) => {
    paper.at().drawImage(stadium(256, 256).canvas, 0, 0, 100, 100);
    putThing(paper, ball(football(), 200), 50, 58, 54);
  }),
] satisfies Recipe[];
