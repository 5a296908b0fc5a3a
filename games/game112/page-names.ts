import { publish, publishClasses, publishParts } from '../../platform/page-names.ts';
import { oImageIds } from './assets.ts';
import { pageClasses } from './page-classes.ts';
import { checkSpriteCollision, radian } from './rules/car.ts';
import { getDefaultLevel, getDefaultUserCar, getLevelsFinishedFirst } from './rules/career.ts';
import { aCarUpgradeData, aCarYOffset, aStatData, aStoredCarData, aUpgradeCosts } from './rules/cars.ts';
import { EnemyCar } from './rules/enemy-car.ts';
import { aLapData, aLevelData, aWinningsData, totalLevels } from './rules/levels.ts';
import type { Race } from './rules/race.ts';
import type { Garage } from './rules/record.ts';
import { initCarSelect } from './screens/car-select.ts';
import { initCreditsScreen } from './screens/credits.ts';
import { initLevelSelect } from './screens/level-select.ts';
import { initPause } from './screens/pause.ts';
import { crossedFinishLine, initGame, newRace, raceStarted, resumeGame, updateGameEvent } from './screens/play.ts';
import { raceComplete } from './screens/result.ts';
import { initStartScreen } from './screens/start.ts';
import { initUpgrade } from './screens/upgrade.ts';
import type { DriftRacing } from './world.ts';

const CONSTANTS = { oImageIds, radian, totalLevels };
const TABLES: Record<string, readonly unknown[]> = {
  aLevelData,
  aLapData,
  aWinningsData,
  aStoredCarData,
  aCarUpgradeData,
  aStatData,
  aUpgradeCosts,
  aCarYOffset,
};
const STEPS = {
  initStartScreen,
  initCreditsScreen,
  initCarSelect,
  initUpgrade,
  initLevelSelect,
  initGame,
  initPause,
  raceComplete,
};
/** These functions do nothing while there is no race. */
const STEPS_OF_RACE = { resumeGame, updateGameEvent, raceStarted, crossedFinishLine };
const ANSWERS = { getLevelsFinishedFirst, getDefaultUserCar, getDefaultLevel };

const OF_RACE = [
  'raceStartState',
  'leftSteer',
  'rightSteer',
  'userCar',
  'aCars',
  'aDirMarkers',
  'aTrackSideObjects',
  'aTrackTriggers',
  'oFinishLine',
  'physics2D',
  'trackReversed',
  'aEnemyCarTypes',
  'gameTime',
  'aDeltaStore',
  'deltaInc',
] as const satisfies readonly (keyof Race)[];

/** The current race. Before the player's first race it is a new one that doesn't run. */
const raceOf = (game: DriftRacing): Race => game.race ?? newRace(game, game.studio.tweens);

/** Lets scripts of the page read the game's state and open its screens. */
export function publishGame(game: DriftRacing): void {
  const { garage, studio } = game;
  const { page } = studio.world;
  publish(CONSTANTS, ['oImageIds', 'radian', 'totalLevels'], page);
  publishTables(page);
  publish<DriftRacing>(
    game,
    [
      'curCar',
      'curLevelAll',
      'firstRun',
      'raceEndPosition',
      'curWinnings',
      'wonBonusCar',
      'track',
      'hud',
      'background',
      'aEffects',
      'timerInc',
      'sortFlipFlop',
    ],
    page,
  );
  publish(game, { saveDataHandler: 'garage' }, page);
  publish<Garage>(garage, ['curCash', 'aCarData', 'aUserCarData', 'aLevelResultData'], page);
  publishRace(game, page);
  publishParts(EnemyCar.prototype, {
    stats: ['maxSpeed', 'accRate', 'groundFriction', 'steerRate', 'steerReaction'],
  });
  publishClasses(
    page,
    pageClasses(game, () => raceOf(game)),
  );
  for (const [name, step] of Object.entries(STEPS)) Object.assign(page, { [name]: () => step(game) });
  for (const [name, step] of Object.entries(STEPS_OF_RACE))
    Object.assign(page, { [name]: () => game.race && step(game) });
  for (const [name, answer] of Object.entries(ANSWERS)) Object.assign(page, { [name]: () => answer(garage) });
  Object.assign(page, {
    setCarData: () => garage.setCarData(),
    getUserCarData: () => garage.getUserCarData(),
    getLevelData: () => garage.getLevelData(),
    getEnemyCarType: () => game.race?.getEnemyCarType(),
    getEnemyCarVariation: (type: number) => game.race?.getEnemyCarVariation(type),
    checkPositions: () => game.race?.checkPositions(),
    addSmoke: game.addSmoke.bind(game),
    addFirework: game.addFirework.bind(game),
    checkSpriteCollision,
    // Only the player's own mute button is reported to the host.
    toggleMute: () => studio.toggleMute(true),
  });
}

/** A table that a script assigns is copied into the game's own table, because the game's code keeps using that one. */
function publishTables(page: object): void {
  for (const [name, table] of Object.entries(TABLES))
    Object.defineProperty(page, name, {
      configurable: true,
      enumerable: true,
      get: () => table,
      set: (content: readonly unknown[]) => void (table as unknown[]).splice(0, table.length, ...content),
    });
}

/** These names always give the values of the current race. */
function publishRace(game: DriftRacing, page: object): void {
  for (const name of OF_RACE)
    Object.defineProperty(page, name, {
      configurable: true,
      enumerable: true,
      get: () => game.race?.[name],
      set: (value) => {
        if (game.race) Object.assign(game.race, { [name]: value });
      },
    });
}
