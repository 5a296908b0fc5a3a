import { CMain } from '../../kits/class-per-file-studio/CMain.ts';
import { getSprite, globals, ticker } from '../../kits/class-per-file-studio/globals.ts';
import { loadInTurn } from '../../platform/loading.ts';
import { images, messages, sounds } from './assets.ts';
import { settings, visit } from './page-names.ts';
import { readTuning } from './rules/settings.ts';
import type { TuningRecord } from './rules/tuning.ts';
import { CGame } from './screens/CGame.ts';
import { CLevelMenu } from './screens/CLevelMenu.ts';
import { CMenu } from './screens/CMenu.ts';
import { CSelectPlayers } from './screens/CSelectPlayers.ts';

/** The menu comes first, and its music. */
const MESSAGES_WAIT = 1;

/** The game as the page starts it, with its tuning record. */
export class PaddleFootball extends CMain<TuningRecord> {
  constructor(record = {} as TuningRecord) {
    super(record, {
      settings,
      images,
      sounds,
      soundtrackVolume: 0.4,
      storedKeys: [],
      screens: {
        menu: () => {
          if (visit.ARRAY_IMG_LEVEL.length === 0) onLoaded();
          return new CMenu();
        },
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

/** When the first menu opens. */
function onLoaded(): void {
  visit.ARRAY_IMG_LEVEL = ['but_easy', 'but_medium', 'but_hard'].map(getSprite);
  const library = globals.s_oSpriteLibrary!;
  const loads = messages.map((message) => message.map((frame) => () => library.loadSprite(frame)));
  ticker().feedback.after(MESSAGES_WAIT, () => loadInTurn(loads));
}
