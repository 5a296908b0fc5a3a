import { gameIcon } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { arrow, target } from '../../../art/ui/index.ts';

export default [
  gameIcon(['#B8F08A', '#2F9E44'], (paper) => {
    target(paper, [46, 54, 0.78]);
    arrow(paper, [66, 35, 0.56, Math.PI - 0.75], 92, false);
  }),
] satisfies Recipe[];
