import { background, DRAUGHTS_CLOTH } from '../../../art/board-games/cloth.ts';
import type { Recipe } from '../../../art/recipe.ts';

export default [background(DRAUGHTS_CLOTH)] satisfies Recipe[];
