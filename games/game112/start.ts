import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { assetList, laterAssets } from './assets.ts';
import { publishGame } from './page-names.ts';
import { getDefaultLevel, getDefaultUserCar } from './rules/career.ts';
import { trackOf } from './rules/levels.ts';
import { butEventHandler } from './screens/handler.ts';
import { initStartScreen } from './screens/start.ts';
import { DriftRacing } from './world.ts';

/** The first step after loading. */
function initSplash(game: DriftRacing): void {
  const { studio } = game;
  studio.gameState = 'splash';
  game.readRecord();
  studio.audio.playMusic();
  studio.audio.fadeMusic('menu', 1);
  initStartScreen(game);
}

/** Puts the game on the page, ready for the host to start it. */
export function start(studio: Studio): DriftRacing {
  const game = new DriftRacing(studio);
  publishGame(game);
  studio.butEventHandler = butEventHandler(game);
  studio.onReturn = () => game.garage.refresh() && game.garage.getData();
  const extGameLoad = () => {
    const later = laterAssets(trackOf(getDefaultLevel(game.garage)), getDefaultUserCar(game.garage));
    studio.load({ assets: assetList, later, first: () => initSplash(game) });
  };
  Object.assign(studio.world.page, { extGameLoad, initSplash: () => initSplash(game) });
  return game;
}
