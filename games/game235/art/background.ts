import { background, CHESS_CLOTH } from '../../../art/board-games/cloth.ts';
import type { Recipe } from '../../../art/recipe.ts';

export default [background(CHESS_CLOTH)] satisfies Recipe[];
