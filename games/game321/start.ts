import { CMain } from '../../kits/class-per-file-studio/CMain.ts';
import { images, later, sounds } from './assets.ts';
import { settings } from './globals.ts';
import type { TuningRecord } from './rules/tuning.ts';
import { CGame } from './screens/CGame.ts';
import { CMenu } from './screens/CMenu.ts';

/** The game. The page starts it with its tuning record. */
export class Skeet extends CMain<TuningRecord> {
  constructor(record = {} as TuningRecord) {
    super(record, {
      settings,
      images,
      later,
      needs: { game: ['play'] },
      sounds,
      soundtrackVolume: 1,
      musicWaits: true,
      storedKeys: [],
      screens: { menu: () => new CMenu(), game: (tuning) => new CGame(tuning) },
      loadingColour: '#16306e',
      pressSound: { name: 'click', volume: 1 },
    });
  }
}
