import { loadingScreen } from '../../../art/board-games/loading.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { drawing } from '../../../art/ui/index.ts';
import { ballIn } from './parts/ball-picture.ts';
import { title } from './parts/title.ts';

const gameLogo = drawing(411, 214, title, 411 / 440);
const loadMeter = drawing(52, 52, (paper) => ballIn(paper, 26, 25, 21));

export default [loadingScreen({ gameLogo, loadMeter })] satisfies Recipe[];
