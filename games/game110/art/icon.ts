import { gameIcon } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { ballIn } from './parts/ball-picture.ts';
import { pin } from './parts/pin-picture.ts';

export default [
  gameIcon(['#FFB07A', '#5A2E9C'], (paper) => {
    pin(paper, [28, 80, 0.66, -0.2]);
    pin(paper, [74, 80, 0.66, 0.2]);
    pin(paper, [51, 78, 0.74]);
    ballIn(paper, 50, 68, 23);
  }),
] satisfies Recipe[];
