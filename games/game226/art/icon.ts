import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { poolBall } from '../../../art/ui/index.ts';
import { cuePicture } from '../../../art/world/props/billiards/cue.ts';

export default [
  gameIcon(['#7C6BE8', '#2A2472'], (paper) => {
    putThing(paper, cuePicture(900, 34), 50, 52, 128, -0.72);
    poolBall(paper, [50, 50, 0.74, -0.14]);
  }),
] satisfies Recipe[];
