import { gameIcon } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { mallet, puck } from '../../../art/ui/index.ts';

export default [
  gameIcon(['#C58BFF', '#3A1A8C'], (paper) => {
    mallet(paper, [36, 36, 0.62], ['#FF9AD0', '#F43FA0', '#B81F7C']);
    puck(paper, [72, 47, 0.36]);
    mallet(paper, [57, 73, 0.5], ['#8FE6FF', '#2EB0F2', '#1A6FBE']);
  }),
] satisfies Recipe[];
