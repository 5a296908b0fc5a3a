import { gameIcon } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { ballPicture } from './parts/balls.ts';

export default [
  gameIcon(['#3FB0FF', '#14408C'], (paper) => {
    const g = paper.at();
    g.shadowColor = 'rgba(4,14,44,.6)';
    g.shadowBlur = 5 * paper.k;
    g.shadowOffsetY = 4 * paper.k;
    g.drawImage(ballPicture(8, 420), 14, 13, 72, 72);
  }),
] satisfies Recipe[];
