import { CMain } from '../../kits/class-per-file-studio/CMain.ts';
import { images, later, sounds } from './assets.ts';
import { settings } from './globals.ts';
import { readTuning } from './rules/settings.ts';
import type { TuningRecord } from './rules/tuning.ts';
import { CGame } from './screens/CGame.ts';
import { CLevelMenu } from './screens/CLevelMenu.ts';
import { CMenu } from './screens/CMenu.ts';
import { CSelectPlayers } from './screens/CSelectPlayers.ts';

/** The class with which the page starts the game. The page passes its tuning record. */
export class PaddleFootball extends CMain<TuningRecord> {
  constructor(record = {} as TuningRecord) {
    super(record, {
      settings,
      images,
      later,
      needs: { selectPlayers: ['choice'], levelMenu: ['choice'], game: ['play'] },
      sounds,
      soundtrackVolume: 0.4,
      musicWaits: true,
      storedKeys: [],
      screens: {
        menu: () => new CMenu(),
        game: () => new CGame(),
        selectPlayers: () => new CSelectPlayers(),
        levelMenu: () => new CLevelMenu(),
      },
      readRecord: (tuning) => readTuning(settings, tuning),
      updatesMenu: true,
      fullscreenRule: 'not framed',
      loadingColour: '#10164a',
      pressSound: { name: 'press_button', volume: 1 },
    });
  }
}
