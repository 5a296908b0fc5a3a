import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { laterAssets, titleAssets } from './assets.ts';
import { publishGame } from './page-names.ts';
import { butEventHandler } from './screens/handler.ts';
import { initStartScreen } from './screens/start.ts';
import { TableTennis } from './world.ts';

/** Opens the first screen after loading. */
function initSplash(game: TableTennis): void {
  const { audio } = game.studio;
  game.readRecord();
  audio.restoreMute();
  audio.playMusic();
  initStartScreen(game);
}

/** Lets the mouse move the bat without a pressed button. A finger uses the touch area instead. */
function followPointer(game: TableTennis): void {
  const { studio } = game;
  studio.onPointer = (x, y) => {
    const bat = game.match?.userBat;
    if (studio.device.isMobile || !bat || game.firstRun) return;
    bat.targX = x;
    bat.targY = y;
  };
}

/** Prepares the game on the page. The host starts it with `extGameLoad`. */
export function start(studio: Studio): TableTennis {
  const game = new TableTennis(studio);
  publishGame(game);
  studio.butEventHandler = butEventHandler(game);
  studio.onResize = (across, down) => game.match?.moveBy(across / 2, down / 4);
  followPointer(game);
  studio.onReturn = () => {
    if (game.saveDataHandler.refresh() && ['start', 'map'].includes(studio.gameState)) game.readRecord();
  };
  Object.assign(studio.world.page, {
    extGameLoad: () => studio.load({ assets: titleAssets, later: laterAssets, first: () => initSplash(game) }),
    initSplash: () => initSplash(game),
  });
  return game;
}
