import type { HitCallback, HitData } from '../../../kits/canvas-studio/hit-area.ts';
import { isBeginner } from '../rules/player.ts';
import type { MonsterTrucks } from '../world.ts';
import {
  changeCustomiseTab,
  customiseBuy,
  customiseScroll,
  customiseSelect,
  initCustomise,
  undoLooks,
} from './customise.ts';
import { initGarage, initShop, sell, shopBuy } from './garage.ts';
import { initRaceSelect, selectPin, turnPage } from './map.ts';
import { initRacePreview, startRace } from './preview.ts';
import { quitRace, restartRace, toggleManualPause } from './race.ts';
import { clearData, initCreditsScreen, initStartScreen } from './start.ts';
import { initStats } from './stats.ts';
import { changeUpgradeTab, initUpgrade, upgradeBuy } from './upgrade.ts';

type Action = (game: MonsterTrucks, oData: HitData) => void;

const toMap: Action = (game) => initRaceSelect(game);

/** They click. */
const buttons: Record<string, Action> = {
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

  // Who has lost the very first race tries it again.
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
  engineTab: (game) => changeUpgradeTab(game, 'engine'),
  accTab: (game) => changeUpgradeTab(game, 'acc'),
  wheelsTab: (game) => changeUpgradeTab(game, 'wheels'),
  weightTab: (game) => changeUpgradeTab(game, 'weight'),
  nitroTab: (game) => changeUpgradeTab(game, 'nitro'),

  backToGarageFromCustomise: (game) => {
    undoLooks(game);
    initRaceSelect(game);
  },
  colourTab: (game) => changeCustomiseTab(game, 'colour'),
  rimsTab: (game) => changeCustomiseTab(game, 'rims'),
  shadowTab: (game) => changeCustomiseTab(game, 'shadow'),

  mute: ({ studio }) => studio.toggleMute(),
};

/** They have sounds of their own, or none while nothing happens. */
const others: Record<string, Action> = {
  // A move over the held pedal is no news.
  accPedal: ({ scene }, { isDown = false, isBeingDragged }) => {
    if (!isBeingDragged) scene?.accelerate(isDown);
  },
  // The space bar tells of its release too.
  gearChange: ({ scene }, { isDown = true }) => {
    if (isDown) scene?.race.changeGear();
  },
  nitroBoost: ({ scene }) => scene?.fireNitro(),

  sellCar: sell,
  shopBuy,
  upgradeBuy,
  customiseSelect: (game, { id = 0 }) => customiseSelect(game, id),
  customiseScrollRight: customiseScroll,
  customiseBuy,
};

/** The one callback of all hit areas. */
export const butEventHandler =
  (game: MonsterTrucks): HitCallback =>
  (id, oData = {}) => {
    // Under a pause the sound stays as it is.
    if (id === 'mute' && game.studio.manualPause) return;
    if (id in buttons) game.click();
    (buttons[id] ?? others[id])?.(game, oData);
  };
