import type { HitCallback, HitData } from '../../../kits/canvas-studio/hit-area.ts';
import type { FailReason } from '../../../shell/sdk-names.ts';
import { isTourComplete } from '../rules/tour.ts';
import type { TableTennis } from '../world.ts';
import { initChooseCountry } from './choose-country.ts';
import { chooseControl } from './controls.ts';
import { initCreditsScreen } from './credits.ts';
import { initGameIntro } from './game-intro.ts';
import { initMapScreen } from './map.ts';
import { initPause } from './pause.ts';
import { endTutorial, initGame, resumeGame } from './play.ts';
import { initStartScreen } from './start.ts';

type Action = (game: TableTennis, oData: HitData) => void;

function resetData(game: TableTennis): void {
  game.saveDataHandler.resetData();
  game.readRecord();
}

function chooseCountry(game: TableTennis, cell: number): void {
  const { saveDataHandler: record, oGameData, countryFlags } = game;
  oGameData.userId = countryFlags.aIds[cell]!;
  record.setUserId(oGameData.userId);
  record.saveData();
  if (game.firstRun) initMapScreen(game);
  else initGameIntro(game);
}

function leaveChoice(game: TableTennis): void {
  if (game.flagPage === 0) initStartScreen(game);
  else turnPage(game);
}

function turnPage(game: TableTennis): void {
  game.flagPage = 1 - game.flagPage;
  initChooseCountry(game);
}

/** Reports that the player has left or restarted the match. */
function giveUp({ studio, levelName }: TableTennis, reason: FailReason): void {
  void studio.sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason });
  studio.audio.playMusic();
}

function nextFromResult(game: TableTennis): void {
  const { userScore, enemyScore, gameId } = game.oGameData;
  if (isTourComplete(game.oGameData)) initMapScreen(game);
  else if (userScore < enemyScore) initGame(game, true);
  else if (gameId === 0) initMapScreen(game);
  else initGameIntro(game);
}

/** Moves the bat with the finger that touches the table. */
function steer(game: TableTennis, { isDown, isBeingDragged, x = 0, y = 0 }: HitData): void {
  const bat = game.match?.userBat;
  if (!bat) return;
  if (isDown && !isBeingDragged) {
    game.swipeState = 1;
    // The distance is measured from the visible bat, because the last swipe may have ended beyond the net.
    game.startTouchY = y - Math.max(bat.targY, bat.maxY);
  } else if (game.swipeState === 1 && isBeingDragged) {
    bat.targX = x;
    bat.targY = game.controlState === 0 ? y : Math.min(y - game.startTouchY, bat.lowestY);
  } else {
    game.swipeState = 0;
  }
}

const actions: Record<string, Action> = {
  credits: initCreditsScreen,
  changeCountryFromStart: initChooseCountry,
  cupsFromStart: initMapScreen,
  playFromStart: (game) => (game.firstRun ? initChooseCountry(game) : initGameIntro(game)),
  moreGames: ({ studio }) => studio.sdk.moreGames(),

  backFromCredits: initStartScreen,
  resetData: (game) => {
    resetData(game);
    initStartScreen(game);
  },
  control0FromCredits: (game) => chooseControl(game, 0),
  control1FromCredits: (game) => chooseControl(game, 1),

  countryChoice: (game, { id = 0 }) => chooseCountry(game, id),
  backFromChooseCountry: leaveChoice,
  moreFromChooseCountry: turnPage,

  backFromMap: (game) => (game.firstRun ? initChooseCountry(game) : initStartScreen(game)),
  playFromMap: initGameIntro,
  resetDataFromMap: (game) => {
    resetData(game);
    initMapScreen(game);
  },

  backFromGameIntro: (game) => (game.firstRun ? initMapScreen(game) : initStartScreen(game)),
  playFromGameIntro: (game) => initGame(game),

  tickFromTut: endTutorial,
  pause: (game) => {
    game.studio.audio.hush(true);
    initPause(game);
  },
  control0FromPause: (game) => chooseControl(game, 0),
  control1FromPause: (game) => chooseControl(game, 1),
  playFromPause: resumeGame,
  restartFromPause: (game) => {
    giveUp(game, 'draw');
    initGame(game, true);
  },
  quitFromPause: (game) => {
    giveUp(game, 'quit');
    initStartScreen(game);
  },

  backFromGameComplete: initStartScreen,
  nextFromGameComplete: nextFromResult,

  mute: ({ studio }) => studio.toggleMute(),
};

const ENDS_PAUSE = new Set(['playFromPause', 'restartFromPause', 'quitFromPause']);

/** The callback for all buttons and touch areas. */
export const butEventHandler =
  (game: TableTennis): HitCallback =>
  (id, oData = {}) => {
    if (id === 'gameTouch') {
      steer(game, oData);
      return;
    }
    // A pause silences the sounds. Switch them on first, so that the button that ends the pause can be heard.
    if (ENDS_PAUSE.has(id)) game.studio.audio.hush(false);
    game.tap();
    actions[id]?.(game, oData);
  };
