import { publish, publishClasses } from '../../platform/page-names.ts';
import { oImageIds } from './assets.ts';
import { pageClasses } from './page-classes.ts';
import { getRandomLaneSpeed, getSlowLaneSpeed, newGameData, type Race, raceDist } from './rules/race.ts';
import { tables } from './rules/tables.ts';
import { chooseByRecord, clearControl, probeTilt, setControl } from './screens/controls.ts';
import { initBikeShopScreen, initUpgradeScreen } from './screens/garage.ts';
import { initMapScreen } from './screens/map.ts';
import { initPause, initTut } from './screens/pause.ts';
import { initGame, newRace, resumeGame, updateGameEvent } from './screens/play.ts';
import { initLevelComplete, initLevelFail } from './screens/result.ts';
import { initCreditsScreen, initSplash, initStartScreen } from './screens/start.ts';
import type { Motorbike } from './world.ts';

const SCREENS = {
  initSplash,
  initStartScreen,
  initCreditsScreen,
  initMapScreen,
  initTut,
  initPause,
  initGame,
  resumeGame,
  initUpgradeScreen,
  setControl,
  clearControl,
};
const RESULTS = { initLevelComplete, initLevelFail };

/** Values of the current race. */
const OF_RACE = [
  'oGameData',
  'curTime',
  'levelOver',
  'aVehicles',
  'aVehicleLanes',
  'oLaneSpeeds',
  'vehicleRate',
  'vehicleRelease',
  'engineInc',
  'isAccelerating',
  'lastWhooshLane',
  'sceneryInc',
  'road',
  'bike',
  'hud',
] as const satisfies readonly (keyof Race)[];

/**
 * The current race. Scripts of the page may use it before the player's first race, so it is created here if necessary.
 */
const raceOf = (game: Motorbike): Race => {
  game.race ??= newRace(game);
  return game.race;
};

/** Lets scripts of the page read the game's state and open its screens. */
export function publishGame(game: Motorbike): void {
  const { page } = game.studio.world;
  publish<Motorbike>(
    game,
    [
      'levelNum',
      'isBonusLevel',
      'bonusLevelNum',
      'firstRun',
      'totalScore',
      'totalCoins',
      'curBike',
      'curBikeShopId',
      'saveDataHandler',
      'background',
    ],
    page,
  );
  publish(
    game.steering,
    ['controlMethod', 'leftSteer', 'rightSteer', 'manualSteering', 'dragState', 'startDragX'],
    page,
  );
  publish(game.tilt, ['hasTilt', 'orientTestInc', 'oTiltData'], page);
  publish(game.map, ['mapTouchFirst'], page);
  publish(tables, Object.keys(tables) as (keyof typeof tables)[], page);
  publish({ oImageIds }, ['oImageIds'], page);
  publishRace(game, page);
  publishClasses(
    page,
    pageClasses(game, () => raceOf(game)),
  );
  for (const [name, open] of Object.entries(SCREENS)) Object.assign(page, { [name]: () => open(game) });
  for (const [name, open] of Object.entries(RESULTS))
    Object.assign(page, {
      [name]: () => {
        raceOf(game);
        open(game);
      },
    });
  Object.assign(page, {
    initBikeShopScreen: (justBought?: boolean) => initBikeShopScreen(game, justBought),
    getLatestData: () => game.getLatestData(),
    // Only the player's own mute button is reported to the host.
    toggleMute: () => game.studio.toggleMute(true),
    devOrientHandler: game.heldOtherwise,
    initTiltCheck: () => void probeTilt(game).then(() => initSplash(game)),
    startOrientTest: game.tilt.note,
    endOrientTest() {
      chooseByRecord(game);
      initSplash(game);
    },
    updateGameEvent: () => game.race && updateGameEvent(game, game.race),
  });
}

function publishRace(game: Motorbike, page: object): void {
  for (const name of OF_RACE)
    Object.defineProperty(page, name, {
      configurable: true,
      enumerable: true,
      get: () => (game.race ? game.race[name] : name === 'lastWhooshLane' ? -1 : undefined),
      set: (value) => void Object.assign(raceOf(game), { [name]: value }),
    });
  for (const lane of [0, 1, 2, 3])
    Object.defineProperty(page, `laneTween${lane}`, { configurable: true, get: () => game.race?.laneTweens[lane] });
  Object.assign(page, {
    getRaceDist: () => raceDist(game),
    resetGameData: () => {
      raceOf(game).oGameData = newGameData(game, game.studio.world.random);
    },
    getSlowLaneSpeed: () => getSlowLaneSpeed(game.studio.world.random),
    getRandomLaneSpeed: () => getRandomLaneSpeed(game.studio.world.random),
    tweenLaneSpeed: (lane: number, slow?: boolean) => game.race?.tweenLaneSpeed(lane, slow),
    addVehicle: (row?: number) => game.race?.addVehicle(row),
    hasCrashed: () => game.race?.hasCrashed(),
    raceOver: (success: boolean) => game.race?.raceOver(success),
  });
}
