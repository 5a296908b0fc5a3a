import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { assetList, laterAssets } from './assets.ts';
import { publishGame } from './page-names.ts';
import { getDefaultLevel, getDefaultUserCar } from './rules/career.ts';
import { trackOf } from './rules/levels.ts';
import { butEventHandler } from './screens/handler.ts';
import { initStartScreen } from './screens/start.ts';
import { DriftRacing } from './world.ts';

/** Runs when the first files are loaded. */
function initSplash(game: DriftRacing): void {
  const { studio } = game;
  studio.gameState = 'splash';
  game.readRecord();
  studio.audio.playMusic();
  studio.audio.fadeMusic('menu', 1);
  initStartScreen(game);
}

/** Publishes the game on the page. The host then starts it with `extGameLoad`. */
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
