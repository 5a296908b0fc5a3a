import { type Actions, areaHandler, tabAreas } from '../../../kits/canvas-studio/race/areas.ts';
import { LOOK_TABS } from '../../../kits/canvas-studio/race/garage.ts';
import { UPGRADE_TABS } from '../../../kits/canvas-studio/race/upgrades.ts';
import { isBeginner } from '../rules/player.ts';
import type { MonsterTrucks } from '../world.ts';
import { changeCustomiseTab, customiseBuy, customiseScroll, customiseSelect, initCustomise } from './customise.ts';
import { initGarage, initShop, sell, shopBuy } from './garage.ts';
import { initRaceSelect, selectPin, turnPage } from './map.ts';
import { initRacePreview, startRace } from './preview.ts';
import { quitRace, restartRace, toggleManualPause } from './race.ts';
import { clearData, initCreditsScreen, initStartScreen } from './start.ts';
import { initStats } from './stats.ts';
import { changeUpgradeTab, initUpgrade, upgradeBuy } from './upgrade.ts';

const toMap = (game: MonsterTrucks) => initRaceSelect(game);

/** Buttons that play the usual click. */
const buttons: Actions<MonsterTrucks> = {
  gotoMapFromStart: toMap,
  moreGames: ({ studio }) => studio.sdk.moreGames(),
  credits: initCreditsScreen,

  backFromCredits: initStartScreen,
  clearData,

  pinSelect: (game, { id = 0, arrayId = id }) => {
    if (selectPin(game, arrayId)) initRacePreview(game);
  },
  mapLeftBut: (game) => turnPage(game, -1),
  mapRightBut: (game) => turnPage(game, 1),
  gotoGarageFromRaceSelect: initGarage,
  gotoUpgradeFromRaceSelect: initUpgrade,
  gotoCustomiseFromRaceSelect: initCustomise,
  gotoShopFromRaceSelect: initShop,
  gotoStatsFromRaceSelect: initStats,
  backFromStats: toMap,

  gotoMapFromRacePreview: toMap,
  gotoRaceStart: startRace,

  pause: toggleManualPause,
  resumeFromPause: toggleManualPause,
  quitFromPause: quitRace,
  restartFromPause: restartRace,

  // After a defeat in the very first race, the player repeats it.
  gotoMapFromComplete: (game) => (isBeginner(game.oUserCareerData) ? restartRace(game) : initRaceSelect(game)),
  restartRaceFromComplete: restartRace,
  gotoUpgradeFromComplete: initUpgrade,

  gotoMapFromGarage: toMap,
  gotoUpgradeFromGarage: initUpgrade,
  gotoCustomiseFromGarage: initCustomise,
  gotoShopFromGarage: initShop,
  garageScrollLeft: ({ panel }) => panel.garageScrollEvent('left'),
  garageScrollRight: ({ panel }) => panel.garageScrollEvent('right'),

  backToMapFromShop: toMap,
  shopScrollLeft: ({ panel }) => panel.shopScrollEvent('left'),
  shopScrollRight: ({ panel }) => panel.shopScrollEvent('right'),

  backToMapFromUpgrade: toMap,
  ...tabAreas(UPGRADE_TABS, changeUpgradeTab),

  backToGarageFromCustomise: (game) => {
    game.undoLooks();
    initRaceSelect(game);
  },
  ...tabAreas(LOOK_TABS, changeCustomiseTab),

  mute: ({ studio }) => studio.toggleMute(),
};

/** Areas that have their own sounds, or are silent if nothing happens. */
const others: Actions<MonsterTrucks> = {
  sellCar: sell,
  shopBuy,
  upgradeBuy,
  customiseSelect: (game, { id = 0 }) => customiseSelect(game, id),
  customiseScrollRight: customiseScroll,
  customiseBuy,
};

export const butEventHandler = (game: MonsterTrucks) => areaHandler(game, buttons, others);
