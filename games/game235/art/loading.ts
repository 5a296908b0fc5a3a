import { loadingScreen } from '../../../art/board-games/loading.ts';
import { chessPicture } from '../../../art/board-games/pictures.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { loadingLogo } from './parts/logo.ts';

const PAWN = 1;

export default [
  loadingScreen({ gameLogo: loadingLogo, loadMeter: () => chessPicture(1, PAWN, 60) }),
] satisfies Recipe[];
