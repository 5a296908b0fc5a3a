import type { HitCallback, HitData } from '../../../kits/canvas-studio/hit-area.ts';
import type { FailReason } from '../../../shell/sdk-names.ts';
import type { Motorbike } from '../world.ts';
import { choose, steer } from './controls.ts';
import { browseOwned, browseShop, buyBike, buyUpgrade, initBikeShopScreen, initUpgradeScreen } from './garage.ts';
import { drag, initMapScreen } from './map.ts';
import { initPause, initTut } from './pause.ts';
import { initGame, resumeGame } from './play.ts';
import { initCreditsScreen, initStartScreen } from './start.ts';

type Action = (game: Motorbike, oData: HitData) => void;

/** Continues as soon as the host has answered, whatever the answer is. Until then, no button works. */
function whenTold({ studio }: Motorbike, answer: Promise<boolean>, next: () => void): void {
  const { panel } = studio;
  studio.userInput.clear();
  void answer.then(() => {
    if (studio.panel === panel) next();
  });
}

function startLevel(game: Motorbike, levelName = game.levelName): void {
  whenTold(game, game.studio.sdk.trackEvent('EVENT_LEVELSTART', { levelName }), () => initGame(game));
}

function pickLevel(game: Motorbike, oData: HitData): void {
  const level = drag(game, oData);
  if (level < 0) return;
  game.levelNum = level;
  game.isBonusLevel = false;
  if (game.firstRun) initTut(game);
  else startLevel(game);
}

function startBonus(game: Motorbike): void {
  game.isBonusLevel = true;
  startLevel(game, 'daily_bonus_level');
}

function resetData(game: Motorbike): void {
  const told = game.studio.sdk.trackEvent('EVENT_CUSTOM', { event: 'EVENT_RESETDATA' });
  whenTold(game, told, () => {
    game.saveDataHandler.resetData();
    game.firstRun = true;
    game.getLatestData();
    initStartScreen(game);
  });
}

/** Ends an interrupted race and reports it to the host as lost. */
function giveUp({ studio, levelName }: Motorbike, reason: FailReason): void {
  studio.audio.stopSounds();
  void studio.sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason });
}

function restart(game: Motorbike): void {
  const { levelName } = game;
  giveUp(game, 'draw');
  void game.studio.sdk.trackEvent('EVENT_LEVELRESTART', { levelName });
  initGame(game);
}

function retry(game: Motorbike): void {
  const { levelName } = game;
  whenTold(game, game.studio.sdk.trackEvent('EVENT_LEVELRESTART', { levelName }), () => initGame(game));
}

/** Actions of buttons that play the usual click. */
const actions: Record<string, Action> = {
  playFromStart: initMapScreen,
  moreGames: ({ studio }) => studio.sdk.moreGames(),
  credits: initCreditsScreen,
  shopFromStart: initUpgradeScreen,
  bikeFromStart: (game) => initBikeShopScreen(game),

  backFromCredits: initStartScreen,
  resetData,

  backFromMap: initStartScreen,
  shopFromMap: initUpgradeScreen,
  bikeFromMap: (game) => initBikeShopScreen(game),

  playFromTut: (game) => startLevel(game),
  controlBut0: (game) => choose(game, 0),
  controlBut1: (game) => choose(game, 1),
  controlBut2: (game) => choose(game, 2),

  pause: (game) => {
    game.studio.audio.hush(true);
    initPause(game);
  },
  resumeGameFromPause: resumeGame,
  restartGameFromPause: restart,
  quitGameFromPause: (game) => {
    giveUp(game, 'quit');
    initStartScreen(game);
  },

  playFromUpgrade: initMapScreen,
  backFromUpgrade: initMapScreen,
  bikeFromUpgrade: (game) => initBikeShopScreen(game),
  backFromBikeShop: initMapScreen,
  shopFromBikeShop: initUpgradeScreen,

  playFromLevelComplete: initMapScreen,
  shopFromLevelComplete: initUpgradeScreen,
  bikeFromLevelComplete: (game) => initBikeShopScreen(game),
  playFromLevelFail: retry,
  shopFromLevelFail: initUpgradeScreen,
  bikeFromLevelFail: (game) => initBikeShopScreen(game),
  backFromLevelFail: initMapScreen,

  mute: ({ studio }) => studio.toggleMute(),
};

/** Actions with their own sound, or with no sound when nothing happens. */
const quiet: Record<string, Action> = {
  mapTouch: pickLevel,
  calendarFromMap: (game) => {
    game.studio.audio.playSound('mapBut');
    startBonus(game);
  },
  upgradeLeft: (game) => browseOwned(game, -1),
  upgradeRight: (game) => browseOwned(game, 1),
  buyUpgrade,
  bikeShopLeft: (game) => browseShop(game, -1),
  bikeShopRight: (game) => browseShop(game, 1),
  buyBike,
  playFromBikeShop: (game) => {
    if (!game.saveDataHandler.hasBike(game.curBikeShopId)) return;
    game.studio.audio.playSound('click');
    initMapScreen(game);
  },
};

const ENDS_PAUSE = new Set(['resumeGameFromPause', 'restartGameFromPause', 'quitGameFromPause']);

/** The callback of all hit areas and keys. */
export const butEventHandler =
  (game: Motorbike): HitCallback =>
  (id, oData = {}) => {
    if (steer(game, id, oData)) return;
    const own = quiet[id];
    if (own) {
      own(game, oData);
      return;
    }
    // End the silence of the pause first, so that the click of this button is audible.
    if (ENDS_PAUSE.has(id)) game.studio.audio.hush(false);
    game.studio.audio.playSound('click');
    actions[id]?.(game, oData);
  };
