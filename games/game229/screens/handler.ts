import type { HitCallback } from '../../../kits/canvas-studio/hit-area.ts';
import type { Archery } from '../world.ts';
import { initCreditsScreen } from './credits.ts';
import { initAnimateMap, initMap, touchMap } from './map.ts';
import { offersApp } from './menu.ts';
import { initPause, quitGame } from './pause.ts';
import { aimBow, endTutorial, initGame, openRange } from './play.ts';
import { initStartScreen } from './start.ts';

type Action = (game: Archery) => void;

const replay: Action = (game) => initGame(game, game.gameMode, true);

function resetData(game: Archery): void {
  game.saveDataHandler.resetData();
  game.firstRun = true;
  initStartScreen(game);
}

function openApp(game: Archery): void {
  const link = offersApp(game) && game.studio.sdk.appLink();
  if (link) window.open(link, '_blank');
}

/**
 * Reports the level or run as lost, and starts it again. The host knows an unfinished run by the number of its next
 * shot.
 */
function restart(game: Archery): void {
  const { studio, gameMode, challengeLevelNum } = game;
  const levelName = gameMode === 'challenge' ? String(challengeLevelNum + 1) : game.levelName;
  void studio.sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: 'draw' });
  replay(game);
}

function afterWin(game: Archery): void {
  if (game.levelNum + 1 === game.saveDataHandler.getLastUnlockedLevel()) initAnimateMap(game);
  else initMap(game);
}

const actions: Record<string, Action> = {
  playFromStart0: initMap,
  playFromStart1: (game) => initGame(game, 'challenge'),
  moreGamesFromStart: ({ studio }) => studio.sdk.moreGames(),
  creditsFromStart: initCreditsScreen,

  backFromCredits: initStartScreen,
  resetData,
  crossPromoClicked: openApp,

  backFromMap: initStartScreen,
  nextFromPreview: (game) => initGame(game, 'levels'),
  backFromPreview: initMap,

  tutDone: endTutorial,
  pause: (game) => {
    game.studio.audio.hush(true);
    initPause(game);
  },
  resumeGameFromPause: openRange,
  restartGameFromPause: restart,
  quitGameFromPause: quitGame,

  nextFromLevelSuccess: afterWin,
  replayFromLevelSuccess: replay,
  backFromLevelSuccess: initMap,
  replayFromLevelFail: replay,
  backFromLevelFail: initMap,
  replayFromChallengeFail: replay,
  backFromChallengeFail: initStartScreen,

  mute: ({ studio }) => studio.toggleMute(),
};

const ENDS_PAUSE = new Set(['resumeGameFromPause', 'restartGameFromPause', 'quitGameFromPause']);

/** The callback for all buttons and touch areas. */
export const butEventHandler =
  (game: Archery): HitCallback =>
  (id, data) => {
    // A script of the page may call this without data.
    const oData = data ?? {};
    if (id === 'gameTouch') return aimBow(game, oData);
    if (id === 'mapTouch') return touchMap(game, oData);
    const { audio } = game.studio;
    // A pause silences the sounds. Switch them on first, so that the button that ends the pause can be heard.
    if (ENDS_PAUSE.has(id)) audio.hush(false);
    audio.playSound('click');
    actions[id]?.(game);
  };
