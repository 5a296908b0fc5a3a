import { racesInStage } from '../../kits/canvas-studio/race/career.ts';
import { currentVehicle, type LookTab } from '../../kits/canvas-studio/race/garage.ts';
import { publishCurrent, publishRace } from '../../kits/canvas-studio/race/page-names.ts';
import type { UpgradeTab } from '../../kits/canvas-studio/race/upgrades.ts';
import { publish, publishClasses } from '../../platform/page-names.ts';
import { oImageIds } from './assets.ts';
import { pageClasses } from './page-classes.ts';
import { aCarBaseData, aCustomiseData, aUpgradeData, defaultConfig, setConfig } from './rules/catalogue.ts';
import { getUpgradeIncreaseCost, sellCost, upgradeCost } from './rules/garage.ts';
import { aPinPos, getEmptyPinPos, getNextPinCareerData, pinsPerMap, updateMapPins } from './rules/map.ts';
import { getDifficulty, getEnemy, getJumpArray, getPrevEnemy, getRaceData, type RacePlace } from './rules/opponents.ts';
import { changeCustomiseTab, initCustomise, updateCustomiseCost } from './screens/customise.ts';
import { aMapColours } from './screens/draw-map.ts';
import { initGarage, initShop } from './screens/garage.ts';
import { initRaceSelect } from './screens/map.ts';
import { initRacePreview } from './screens/preview.ts';
import { initRace, toggleManualPause } from './screens/race.ts';
import { initRaceComplete, initRaceCompleteDisplay } from './screens/result.ts';
import { addExhaust, addSmoke } from './screens/smoke.ts';
import { initCreditsScreen, initStartScreen } from './screens/start.ts';
import { initStats } from './screens/stats.ts';
import type { TruckElement } from './screens/truck.ts';
import { changeUpgradeTab, initUpgrade } from './screens/upgrade.ts';
import { showsUpgradeTip } from './screens/upgrade-tip.ts';
import type { MonsterTrucks } from './world.ts';

const SCREENS = {
  initStartScreen,
  initCreditsScreen,
  initStats,
  initRacePreview,
  initRace,
  toggleManualPause,
  initRaceComplete,
  initRaceCompleteDisplay,
  initGarage,
  initShop,
  initUpgrade,
  initCustomise,
  updateCustomiseCost,
};
const CONSTANTS = {
  oImageIds,
  defaultConfig,
  aCarBaseData,
  aUpgradeData,
  aCustomiseData,
  aPinPos,
  pinsPerMap,
  aMapColours,
  radian: Math.PI / 180,
};

/** Defines global variables for the game's state, and functions that open its screens. */
export function publishGame(game: MonsterTrucks): void {
  const { page } = game.studio.world;
  publish<MonsterTrucks>(
    game,
    [
      'aPinDisplay',
      'pinPage',
      'newPinPage',
      'gameComplete',
      'oPrevCareerData',
      'curPinSelectedId',
      'enemyCar',
      'scrollGround',
      'aOverEffects',
      'aUnderEffects',
      'swayX',
      'smokeInc',
    ],
    page,
  );
  publishClasses(page, pageClasses(game));
  publish(CONSTANTS, Object.keys(CONSTANTS) as (keyof typeof CONSTANTS)[], page);
  publishRace(game, () => toggleManualPause(game), page);
  publishCurrent(() => game.scene, { dustSpray: 'dustSpray' }, page);
  publishCurrent(() => game.scene?.hud, { userNitroShake: 'userNitroShake' }, page);
  for (const [name, open] of Object.entries(SCREENS)) Object.assign(page, { [name]: () => open(game) });
  Object.assign(page, { ...rules(game), ...screens(game) });
}

/** The game's rules as functions that scripts of the page can call. */
function rules(game: MonsterTrucks): object {
  const race = () => [game.oUserCareerData, game.raceType, game.oPrevCareerData] as const;
  const { random } = game.studio.world;
  return {
    setConfig,
    getUpgradeIncreaseCost,
    getMaxRaces: ({ careerStage } = game.oUserCareerData) => racesInStage(careerStage),
    getRaceNumInStage: racesInStage,
    getRaceData: () => getRaceData(...race()),
    getEnemy: () => getEnemy(...race()),
    getPrevEnemy: (pin: RacePlace) => getPrevEnemy(game.raceType, pin),
    getJumpArray: () => getJumpArray(...race()),
    getDifficulty: (pin: RacePlace) => getDifficulty(game.raceType, pin),
    getNextPinCareerData: () => getNextPinCareerData(game.aPinDisplay),
    getEmptyPinPos: () => getEmptyPinPos(game, random),
    updateMapPins: () => {
      updateMapPins(game, game.raceType, game.oUserCareerData, random);
      game.saveDataHandler.setPinData();
    },
    getSellCost: () => sellCost(currentVehicle(game)),
    getUpgradeCost: (tab: UpgradeTab) => upgradeCost(currentVehicle(game), tab),
    shouldShowUpgradeTip: () => showsUpgradeTip(game),
  };
}

function screens(game: MonsterTrucks): object {
  return {
    initRaceSelect: (slides?: boolean) => initRaceSelect(game, slides),
    setRaceSelectButs: () => {
      initRacePreview(game);
      return game.panel.aButs;
    },
    changeUpgradeTab: (tab: UpgradeTab) => changeUpgradeTab(game, tab),
    changeCustomiseTab: (tab: LookTab) => changeCustomiseTab(game, tab),
    addExhaust: (truck: TruckElement) => addExhaust(game, truck),
    addSmoke: (truck: TruckElement, size?: number) => addSmoke(game, truck, size),
  };
}
