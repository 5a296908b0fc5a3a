import { draughtsPicture } from '../../../art/board-games/pictures.ts';
import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';

const [WHITE_MAN, BLACK_KING] = [2, 11];

export default [
  gameIcon(['#a8f0d8', '#12707a'], (paper) => {
    putThing(paper, draughtsPicture(1, WHITE_MAN, 240), 31, 38, 58);
    putThing(paper, draughtsPicture(1, BLACK_KING, 320), 58, 60, 84);
  }),
] satisfies Recipe[];
