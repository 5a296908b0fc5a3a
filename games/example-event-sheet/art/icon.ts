import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { ball, football } from '../../../art/world/index.ts';

export default [
  gameIcon(['#FFE08A', '#F2761E'], (paper) => putThing(paper, ball(football(), 200), 50, 50, 60)),
] satisfies Recipe[];
