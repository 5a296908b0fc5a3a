import { CMain } from '../../kits/class-per-file-studio/CMain.ts';
import { globals } from '../../kits/class-per-file-studio/globals.ts';
import { images, later, sounds } from './assets.ts';
import { settings } from './globals.ts';
import { LEVEL_KEY, SCORES_KEY } from './rules/progress.ts';
import { readTuning, useTickRate } from './rules/settings.ts';
import type { TuningRecord } from './rules/tuning.ts';
import { CGame } from './screens/CGame.ts';
import { CLevelMenu } from './screens/CLevelMenu.ts';
import { CMenu } from './screens/CMenu.ts';

const MOBILE_VELOCITY = 0.8;

/** The game. The page starts it with its tuning record. */
export class GlovesOn extends CMain<TuningRecord> {
  constructor(record = {} as TuningRecord) {
    const matches = () => settings.MATCH_LAUNCH.length;
    super(record, {
      settings,
      images,
      later,
      needs: { levelMenu: ['levels'], game: ['levels', 'play'] },
      sounds,
      soundtrackVolume: 1,
      musicWaits: true,
      fonts: [settings.SECONDARY_FONT],
      storedKeys: [LEVEL_KEY, SCORES_KEY],
      screens: {
        menu: () => new CMenu(matches()),
        levelMenu: () => new CLevelMenu(matches()),
        game: (tuning, level) => new CGame(tuning, level),
      },
      readRecord: (tuning) => {
        readTuning(settings, tuning);
        // Phones use the higher rate, too, so that the fast ball and the gloves appear exactly where they meet.
        useTickRate(settings, settings.FPS_DESKTOP);
        if (globals.s_bMobile) settings.BALL_VELOCITY_MULTIPLIER = MOBILE_VELOCITY;
      },
      loadingColour: '#10164a',
      pressSound: { name: 'click', volume: 1 },
    });
  }

  /** `level`: the match, counted from 0. */
  override gotoGame(level = 0): void {
    this.trigger('start_session');
    this.trigger('start_level', [level]);
    super.gotoGame(level);
  }
}
