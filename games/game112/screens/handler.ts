import type { HitCallback } from '../../../kits/canvas-studio/hit-area.ts';
import { buyUpgrade, getDefaultLevel, getDefaultUserCar, isCarOpen, isLevelOpen } from '../rules/career.ts';
import { aStoredCarData } from '../rules/cars.ts';
import { totalLevels } from '../rules/levels.ts';
import type { DriftRacing } from '../world.ts';
import { initCarSelect } from './car-select.ts';
import { initCreditsScreen } from './credits.ts';
import { initLevelSelect } from './level-select.ts';
import { initPause } from './pause.ts';
import { endTutorial, initGame, resumeGame } from './play.ts';
import { initStartScreen } from './start.ts';
import { initUpgrade } from './upgrade.ts';

type Action = (game: DriftRacing) => void;

function startLevel(game: DriftRacing): void {
  void game.studio.sdk.trackEvent('EVENT_LEVELSTART', { levelName: game.levelName });
  initGame(game);
}

function restart(game: DriftRacing): void {
  void game.studio.sdk.trackEvent('EVENT_LEVELRESTART', { levelName: game.levelName });
  initGame(game);
}

/**
 * The player can look at locked cars and levels. When the player leaves the screen, a locked one is replaced by the
 * best open car or the last open level.
 */
const withOpenCar = (next: (game: DriftRacing) => void) => (game: DriftRacing) => {
  game.curCar = Math.min(game.curCar, getDefaultUserCar(game.garage));
  next(game);
};
const withOpenLevel = (next: (game: DriftRacing) => void) => (game: DriftRacing) => {
  game.curLevelAll = Math.min(game.curLevelAll, getDefaultLevel(game.garage));
  next(game);
};

const isOpenCar = ({ garage, curCar }: DriftRacing) => isCarOpen(garage, curCar);
const isOpenLevel = ({ garage, curLevelAll }: DriftRacing) => isLevelOpen(garage, curLevelAll);

/** Conditions of buttons. While its condition is false, a button does nothing and makes no sound. */
const conditions: Record<string, (game: DriftRacing) => boolean> = {
  carSelectLeft: ({ curCar }) => curCar > 0,
  carSelectRight: ({ curCar }) => curCar < aStoredCarData.length - 1,
  playFromCarSelect: isOpenCar,
  upgradeFromCarSelect: isOpenCar,
  levelSelectLeft: ({ curLevelAll }) => curLevelAll > 0,
  levelSelectRight: ({ curLevelAll }) => curLevelAll < totalLevels - 1,
  playFromLevelSelect: isOpenLevel,
};

const nextLevel = (game: DriftRacing) => {
  game.curLevelAll = (game.curLevelAll + 1) % totalLevels;
};
/** After one of the first three places, the next level is selected automatically. */
const leaveResult = (next: (game: DriftRacing) => void) => (game: DriftRacing) => {
  if (game.raceEndPosition < 3) nextLevel(game);
  next(game);
};

function resetData(game: DriftRacing): void {
  game.garage.resetData();
  game.readRecord();
  initStartScreen(game);
}

function playNext(game: DriftRacing): void {
  nextLevel(game);
  if (game.curLevelAll === 0) initStartScreen(game);
  else startLevel(game);
}

function takeNewCar(game: DriftRacing): void {
  nextLevel(game);
  game.curCar = getDefaultUserCar(game.garage);
  initCarSelect(game);
}

const actions: Record<string, Action> = {
  playFromStart: startLevel,
  carSelectFromStart: initCarSelect,
  levelSelectFromStart: initLevelSelect,
  credits: initCreditsScreen,
  moreGames: ({ studio }) => studio.sdk.moreGames(),

  backFromCredits: initStartScreen,
  resetData,

  carSelectLeft: (game) => void game.curCar--,
  carSelectRight: (game) => void game.curCar++,
  playFromCarSelect: startLevel,
  upgradeFromCarSelect: initUpgrade,
  backFromCarSelect: withOpenCar(initStartScreen),
  levelSelectFromCarSelect: withOpenCar(initLevelSelect),

  playFromUpgrade: startLevel,
  backFromUpgrade: initCarSelect,

  levelSelectLeft: (game) => void game.curLevelAll--,
  levelSelectRight: (game) => void game.curLevelAll++,
  playFromLevelSelect: startLevel,
  backFromLevelSelect: withOpenLevel(initStartScreen),
  carSelectFromLevelSelect: withOpenLevel(initCarSelect),

  tickFromTut: endTutorial,
  pause: (game) => {
    game.studio.audio.hush(true);
    initPause(game);
  },
  resumeGameFromPause: resumeGame,
  restartGameFromPause: restart,
  quitGameFromPause: initStartScreen,

  playFromRaceComplete: playNext,
  upgradeFromRaceComplete: leaveResult(initUpgrade),
  newCarFromRaceComplete: takeNewCar,
  restartFromRaceComplete: restart,
  backFromRaceComplete: leaveResult(initStartScreen),

  mute: ({ studio }) => studio.toggleMute(),
};

/** Buttons that turn the sound on again after a pause, and those that also end the race. */
const ENDS_PAUSE = new Set(['resumeGameFromPause', 'restartGameFromPause', 'quitGameFromPause']);
const ENDS_RACE = new Set(['restartGameFromPause', 'quitGameFromPause']);

/** The latest press decides the steering. A release only ends the steering to its own side. */
function steer({ race }: DriftRacing, side: 'leftSteer' | 'rightSteer', isDown?: boolean): void {
  if (!race) return;
  if (isDown) race.leftSteer = race.rightSteer = 0;
  race[side] = isDown ? (side === 'leftSteer' ? 1 : -1) : 0;
}

function buy({ studio, garage, curCar }: DriftRacing, stat = -1): void {
  if (buyUpgrade(garage, curCar, stat)) studio.audio.playSound('buy');
}

/** The callback of all hit areas and keys. */
export const butEventHandler =
  (game: DriftRacing): HitCallback =>
  (id, oData = {}) => {
    const { audio } = game.studio;
    if (id === 'steerLeft') steer(game, 'leftSteer', oData.isDown);
    else if (id === 'steerRight') steer(game, 'rightSteer', oData.isDown);
    else if (id === 'upgrade') buy(game, oData.id);
    else if (conditions[id]?.(game) !== false) {
      if (ENDS_RACE.has(id)) audio.stopSounds();
      if (ENDS_PAUSE.has(id)) audio.hush(false);
      audio.playSound(id === 'newCarFromRaceComplete' ? 'newCar' : 'click');
      actions[id]?.(game);
    }
  };
