import { currentVehicle, type LookTab } from '../../kits/canvas-studio/race/garage.ts';
import { publishCurrent, publishRace } from '../../kits/canvas-studio/race/page-names.ts';
import { totalSteps, type UpgradeTab } from '../../kits/canvas-studio/race/upgrades.ts';
import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { publish, publishClasses } from '../../platform/page-names.ts';
import { oImageIds } from './assets.ts';
import { pageClasses } from './page-classes.ts';
import { aCarBaseData, aUpgradeData } from './rules/catalogue.ts';
import { getCutomBonus, getSellCost } from './rules/garage.ts';
import { getEnemy, getMaxRaces, getRaceData } from './rules/opponents.ts';
import type { CarElement } from './screens/car.ts';
import { changeCustomiseTab, initCustomise } from './screens/customise.ts';
import { initGarage, initShop } from './screens/garage.ts';
import { toggleMute } from './screens/handler.ts';
import { initRace, toggleManualPause } from './screens/race.ts';
import { changeRaceType, initRaceSelect } from './screens/race-select.ts';
import { initRaceComplete, initRaceCompleteDisplay } from './screens/result.ts';
import { initCreditsScreen, initStartScreen } from './screens/start.ts';
import { changeUpgradeTab, initUpgrade } from './screens/upgrade.ts';
import { showsUpgradeTip } from './screens/upgrade-tip.ts';
import type { DragRacing } from './world.ts';

const SCREENS = {
  initStartScreen,
  initCreditsScreen,
  initRaceSelect,
  initRace,
  toggleManualPause,
  initRaceComplete,
  initRaceCompleteDisplay,
  initGarage,
  initShop,
  initUpgrade,
  initCustomise,
};

/**
 * The global variable `gameAudio`. Scripts of the page set its `muted` to turn all sound off and on: for the host, and
 * while the page is hidden.
 */
function soundOfPage({ running: { silence, causes }, audio }: Studio) {
  let isOff = false;
  return {
    get muted() {
      return isOff || audio.muted || silence.has('pause');
    },
    set muted(on) {
      isOff = on;
      // A hidden page is silent anyway, and its sound must return when the page is visible again.
      silence.set('page', on && !causes.has('hidden'));
    },
  };
}

/** Lets scripts of the page read the game's state and open its screens. */
export function publishGame(game: DragRacing): void {
  const { page } = game.studio.world;
  publishClasses(page, pageClasses(game));
  publish(game.studio, { qorvela_hideMute: 'hidesMute' }, page);
  Object.assign(page, { gameAudio: soundOfPage(game.studio) });
  const constants = { oImageIds, aCarBaseData, aUpgradeData, radian: Math.PI / 180 };
  publish(constants, ['oImageIds', 'aCarBaseData', 'aUpgradeData', 'radian'], page);
  publishRace(game, () => toggleManualPause(game), page);
  const ofRace = { scrollGround: 'scrollGround', enemyCar: 'enemyCar', aEffects: 'aEffects' } as const;
  publishCurrent(() => game.scene, ofRace, page);
  for (const [name, open] of Object.entries(SCREENS)) Object.assign(page, { [name]: () => open(game) });
  Object.assign(page, {
    getMaxRaces: () => getMaxRaces(game.oUserCareerData),
    getRaceData: () => getRaceData(game, game.raceType),
    getEnemy: () => getEnemy(game, game.raceType),
    getSellCost: () => getSellCost(currentVehicle(game)),
    getCutomBonus: () => getCutomBonus(currentVehicle(game)),
    getUpgradeTotal: () => totalSteps(currentVehicle(game)),
    setRaceSelectButs: () => {
      changeRaceType(game, game.raceType);
      return game.panel.aButs;
    },
    rotatePauseOn: () => game.studio.running.causes.add('turned'),
    rotatePauseOff: () => game.studio.running.causes.remove('turned'),
    toggleMute: (quiet?: boolean) => toggleMute(game, quiet),
    shouldShowUpgradeTip: () => showsUpgradeTip(game),
    changeUpgradeTab: (tab: UpgradeTab) => changeUpgradeTab(game, tab),
    changeCustomiseTab: (tab: LookTab) => changeCustomiseTab(game, tab),
    addExhaust: (car: CarElement) => game.scene?.addExhaust(car),
    addSmoke: (car: CarElement) => game.scene?.addSmoke(car),
    cloneObject: <T extends object>(record: T): T => ({ ...record }),
  });
}
