import { type Actions, areaHandler, tabAreas } from '../../../kits/canvas-studio/race/areas.ts';
import { LOOK_TABS } from '../../../kits/canvas-studio/race/garage.ts';
import { UPGRADE_TABS } from '../../../kits/canvas-studio/race/upgrades.ts';
import type { DragRacing } from '../world.ts';
import { changeCustomiseTab, customiseBuy, customiseScroll, customiseSelect, initCustomise } from './customise.ts';
import { initGarage, initShop, sell, shopBuy } from './garage.ts';
import { initRace, quitRace, restartRace, toggleManualPause } from './race.ts';
import { changeRaceType, initRaceSelect, quickRaceFor } from './race-select.ts';
import { clearData, initCreditsScreen, initStartScreen } from './start.ts';
import { changeUpgradeTab, initUpgrade, upgradeBuy } from './upgrade.ts';

/** On phones, the page may have a function that fills the screen. Browsers allow it only during a tap. */
function fillScreen({ studio }: DragRacing): void {
  const { launchFullscreen } = studio.world.page as { launchFullscreen?: (element: Element) => unknown };
  if (studio.device.isMobile) launchFullscreen?.(document.documentElement);
}

/** During the host's pause, the mute button does nothing. Sometimes only the page knows about this pause. */
export function toggleMute({ studio }: DragRacing, quiet?: boolean): void {
  const { qorvela_paused } = studio.world.page as { qorvela_paused?: boolean };
  if (!studio.presence.qorvelaPauseActive && !qorvela_paused) studio.toggleMute(quiet);
}

/** Buttons that play the usual click. */
const buttons: Actions<DragRacing> = {
  gotoRaceSelectFromStart: (game) => {
    initRaceSelect(game);
    fillScreen(game);
  },
  gotoGarageFromStart: initGarage,
  moreGames: ({ studio }) => studio.sdk.moreGames(),
  credits: (game) => {
    fillScreen(game);
    initCreditsScreen(game);
  },

  backFromCredits: initStartScreen,
  clearData,

  switchQuickRaceFromCareer: (game) => changeRaceType(game, quickRaceFor(game)),
  switchCareerFromQuickRace: (game) => changeRaceType(game, 'career'),
  gotoRaceStart: initRace,
  gotoGarageFromRaceSelect: initGarage,

  pause: toggleManualPause,
  resumeFromPause: toggleManualPause,
  quitFromPause: quitRace,
  restartFromPause: restartRace,

  gotoRaceSelectFromComplete: initRaceSelect,
  gotoUpgradeFromComplete: initUpgrade,
  gotoGarageFromComplete: initGarage,

  gotoRaceSelectFromGarage: initRaceSelect,
  gotoCustomiseFromGarage: initCustomise,
  gotoUpgradeFromGarage: initUpgrade,
  gotoShopFromGarage: initShop,
  garageScrollLeft: ({ panel }) => panel.garageScrollEvent('left'),
  garageScrollRight: ({ panel }) => panel.garageScrollEvent('right'),

  backToGarageFromShop: initGarage,
  shopScrollLeft: ({ panel }) => panel.shopScrollEvent('left'),
  shopScrollRight: ({ panel }) => panel.shopScrollEvent('right'),

  backToGarageFromUpgrade: initGarage,
  ...tabAreas(UPGRADE_TABS, changeUpgradeTab),

  backToGarageFromCustomise: (game) => {
    game.undoLooks();
    initGarage(game);
  },
  ...tabAreas(LOOK_TABS, changeCustomiseTab),

  mute: (game) => toggleMute(game),
};

const chooseLevel = (type: 'quickRaceEasy' | 'quickRaceMedium' | 'quickRaceHard') => (game: DragRacing) => {
  if (game.raceType === type) return;
  game.click();
  changeRaceType(game, type);
};

/** Buttons with their own sound, or with no sound when nothing happens. */
const others: Actions<DragRacing> = {
  easyQuickRace: chooseLevel('quickRaceEasy'),
  mediumQuickRace: chooseLevel('quickRaceMedium'),
  hardQuickRace: chooseLevel('quickRaceHard'),

  sellCar: sell,
  shopBuy,
  upgradeBuy,
  customiseSelect: (game, { id = 0 }) => customiseSelect(game, id),
  customiseScrollLeft: (game) => customiseScroll(game, 'left'),
  customiseScrollRight: (game) => customiseScroll(game, 'right'),
  customiseBuy,
};

export const butEventHandler = (game: DragRacing) => areaHandler(game, buttons, others);
