import { CMain } from '../../kits/class-per-file-studio/CMain.ts';
import { images, later, sounds } from './assets.ts';
import { settings } from './globals.ts';
import { readTuning } from './rules/settings.ts';
import { storedKeys } from './rules/Tournament.ts';
import { PAGE_TUNING, type TuningRecord } from './rules/tuning.ts';
import { CGame } from './screens/CGame.ts';
import { CLevelMenu } from './screens/CLevelMenu.ts';
import { CLevelSettings } from './screens/CLevelSettings.ts';
import { CMenu } from './screens/CMenu.ts';
import { CSelectPlayers } from './screens/CSelectPlayers.ts';

/** The class with which the page starts the game. The page passes its tuning record. */
export class TableFootball extends CMain<TuningRecord> {
  constructor(record = {} as TuningRecord) {
    const { levels = PAGE_TUNING.levels } = record;
    super(record, {
      settings,
      images,
      later,
      needs: { selectPlayers: ['choice'], levelMenu: ['choice'], game: ['choice', 'play'] },
      sounds,
      soundtrackVolume: 1,
      storedKeys: storedKeys(levels.length),
      screens: {
        menu: () => new CMenu(),
        game: () => new CGame(),
        selectPlayers: () => new CSelectPlayers(),
        levelMenu: () => new CLevelMenu(),
      },
      readRecord(tuning) {
        readTuning(settings, tuning);
        new CLevelSettings(tuning.levels ?? PAGE_TUNING.levels);
      },
      loadingColour: '#1e1510',
      edgeFill: { color: '#000', alpha: 1 },
      pressSound: { name: 'click', volume: 1 },
    });
  }
}
