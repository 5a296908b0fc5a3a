import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { ball, tennis } from '../../../art/world/index.ts';

export default [
  gameIcon(['#BDF5C4', '#1C8A5A'], (paper) => putThing(paper, ball(tennis(), 200), 50, 50, 60)),
] satisfies Recipe[];
