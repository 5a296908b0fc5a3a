import { loadingScreen } from '../../../art/board-games/loading.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { coin, MESSAGE, thingPicture, wordPicture } from '../../../art/ui/index.ts';

export default [
  loadingScreen({ gameLogo: wordPicture('EXAMPLE', 360, 99, MESSAGE.gold), loadMeter: thingPicture(coin, 48, 48) }),
] satisfies Recipe[];
