import { CMain } from '../../kits/class-per-file-studio/CMain.ts';
import { globals } from '../../kits/class-per-file-studio/globals.ts';
import { windowSize } from '../../platform/window-size.ts';
import { images, later, sounds } from './assets.ts';
import { bestScoreKey, settings } from './globals.ts';
import type { TuningRecord } from './rules/tuning.ts';
import { CGame } from './screens/CGame.ts';
import { CMenu } from './screens/CMenu.ts';

/** The game as the page starts it, with its tuning record. */
export class PenaltyKick extends CMain<TuningRecord> {
  constructor(record = {} as TuningRecord) {
    super(record, {
      settings,
      images,
      later,
      needs: { game: ['play'] },
      sounds,
      soundtrackVolume: 1,
      storedKeys: [bestScoreKey()],
      screens: { menu: () => new CMenu(), game: (tuning) => new CGame(tuning) },
      readRecord: () => {
        setPace();
        // Add this listener before the one that fits the canvas into the window, because that one uses these margins.
        window.addEventListener('resize', chooseMargins);
        chooseMargins();
      },
      fullscreenRule: 'not framed',
      loadingColour: '#10164a',
      pressSound: { name: 'click', volume: 1 },
    });
  }
}

/** Adapts the physics and the rolling ball to the number of ticks per second. */
function setPace(): void {
  if (globals.s_bMobile) {
    settings.BALL_VELOCITY_MULTIPLIER = 0.8;
    return;
  }
  settings.FPS = settings.FPS_DESKTOP;
  settings.FPS_TIME = 1 / settings.FPS;
  settings.PHYSICS_STEP = 1 / (settings.FPS * settings.STEP_RATE);
  settings.ROLL_BALL_RATE = 60 / settings.FPS;
}

/** An upright window may crop the space beside the goal, so that everything else is larger. */
function chooseMargins(): void {
  const { width, height } = windowSize();
  settings.EDGEBOARD_X = height > width ? 160 : 10;
}
