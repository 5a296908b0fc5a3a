import { BACKGAMMON_CLOTH, background } from '../../../art/board-games/cloth.ts';
import type { Recipe } from '../../../art/recipe.ts';

export default [background(BACKGAMMON_CLOTH)] satisfies Recipe[];
