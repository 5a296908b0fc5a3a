import { loadingScreen } from '../../../art/board-games/loading.ts';
import { draughtsPicture } from '../../../art/board-games/pictures.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { loadingLogo } from './parts/logo.ts';

const WHITE_MAN = 2;

export default [
  loadingScreen({ gameLogo: loadingLogo, loadMeter: () => draughtsPicture(1, WHITE_MAN, 60) }),
] satisfies Recipe[];
