import { CMain } from '../../kits/class-per-file-studio/CMain.ts';
import { images, later, sounds } from './assets.ts';
import { BEST_SCORE_KEY, settings, TOTAL_SCORE_KEY } from './globals.ts';
import type { TuningRecord } from './rules/tuning.ts';
import { CGame } from './screens/CGame.ts';
import { CMenu } from './screens/CMenu.ts';

/** The class with which the page starts the game. The page passes its tuning record. */
export class SwipeBasketball extends CMain<TuningRecord> {
  constructor(record = {} as TuningRecord) {
    super(record, {
      settings,
      images,
      later,
      needs: { game: ['play'] },
      sounds,
      soundtrackVolume: 1,
      storedKeys: [BEST_SCORE_KEY, TOTAL_SCORE_KEY],
      screens: { menu: () => new CMenu(), game: (tuning) => new CGame(tuning) },
      loadingColour: '#101c58',
      edgeFill: { color: '#fff', alpha: 0.3 },
      pressSound: { name: 'boing', volume: 0.35 },
    });
  }
}
