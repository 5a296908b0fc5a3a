import { gameIcon } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { coin } from '../../../art/ui/index.ts';

export default [gameIcon(['#FFB8DC', '#9A2E8C'], (paper) => coin(paper, [50, 50, 0.72]))] satisfies Recipe[];
