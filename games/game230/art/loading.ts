import { loadingScreen } from '../../../art/board-games/loading.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { drawing } from '../../../art/ui/index.ts';
import { chain, dieShowing, move, planView, shadowGround, turnY } from '../../../art/world/index.ts';
import { wordmark } from './parts/logo.ts';

const gameLogo = drawing(651, 99, (paper) => wordmark(paper, 325, 77, 84));

/** A die that stands at the end of the loading bar. */
const loadMeter = () =>
  planView([dieShowing(6, 0.4, chain(move(0, 0.2, 0), turnY(0.35))), shadowGround(2, 0.4)], 60, 52, {
    unit: 84,
    origin: [28, 33],
    tilt: 0.45,
    fine: 4,
  });

export default [loadingScreen({ gameLogo, loadMeter })] satisfies Recipe[];
