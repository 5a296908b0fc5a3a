import { chessPicture } from '../../../art/board-games/pictures.ts';
import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';

const [KNIGHT, PAWN] = [5, 2];

export default [
  gameIcon(['#b9c8ff', '#3b4a9c'], (paper) => {
    putThing(paper, chessPicture(1, PAWN, 200), 27, 62, 52);
    putThing(paper, chessPicture(1, KNIGHT, 300), 58, 50, 88);
  }),
] satisfies Recipe[];
