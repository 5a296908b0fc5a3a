import { publish, publishClasses } from '../../platform/page-names.ts';
import { oImageIds } from './assets.ts';
import { pageClasses } from './page-classes.ts';
import type { Side } from './rules/match.ts';
import { aEnemyCountries, aMapMarkerPos, spareEnemyCountry } from './rules/tour.ts';
import { initChooseCountry } from './screens/choose-country.ts';
import { initCreditsScreen } from './screens/credits.ts';
import { initGameIntro } from './screens/game-intro.ts';
import { initMapScreen } from './screens/map.ts';
import { initPause } from './screens/pause.ts';
import { initGame, resumeGame } from './screens/play.ts';
import { initGameComplete } from './screens/result.ts';
import { initStartScreen } from './screens/start.ts';
import type { TableTennis } from './world.ts';

const SCREENS = {
  initStartScreen,
  initCreditsScreen,
  initChooseCountry,
  initMapScreen,
  initGameIntro,
  initPause,
  resumeGame,
  initGameComplete,
};

/** Defines global variables for the game's state, and functions that open its screens. */
export function publishGame(game: TableTennis): void {
  const { studio } = game;
  const { page } = studio.world;
  publish<TableTennis>(
    game,
    [
      'countryFlags',
      'saveDataHandler',
      'oGameData',
      'firstRun',
      'justWonCup',
      'controlState',
      'flagPage',
      'swipeState',
      'startTouchY',
      'aEffects',
      'background',
    ],
    page,
  );
  publish(
    { oImageIds, aEnemyCountries, aMapMarkerPos, spareEnemyCountry, radian: Math.PI / 180 },
    ['oImageIds', 'aEnemyCountries', 'aMapMarkerPos', 'spareEnemyCountry', 'radian'],
    page,
  );
  publishMatch(game, page);
  publishClasses(page, pageClasses(game));
  for (const [name, open] of Object.entries(SCREENS)) Object.assign(page, { [name]: () => open(game) });
  Object.assign(page, {
    initGame: (isRestart?: boolean) => initGame(game, isRestart),
    updateScore: (scorer: Side) => game.match?.updateScore(scorer),
    addFirework: (x: number, y: number, scale?: number) => game.addFirework(x, y, scale),
  });
}

/** These variables always refer to the current match, because each match has its own table, bats and ball. */
function publishMatch(game: TableTennis, page: object): void {
  const match = {
    get tableTop() {
      return game.match?.tableTop;
    },
    get userBat() {
      return game.match?.userBat;
    },
    get enemyBat() {
      return game.match?.enemyBat;
    },
    get ball() {
      return game.match?.ball;
    },
    get rallyHits() {
      return game.match?.rallyHits ?? 0;
    },
    set rallyHits(hits) {
      if (game.match) game.match.rallyHits = hits;
    },
  };
  publish(match, ['tableTop', 'userBat', 'enemyBat', 'ball', 'rallyHits'], page);
}
