import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { firstAssets, laterAssets } from './assets.ts';
import { publishGame } from './page-names.ts';
import { aLevelData } from './rules/levels.ts';
import { butEventHandler } from './screens/handler.ts';
import { noteTap } from './screens/play.ts';
import { initSplash } from './screens/start.ts';
import { Archery } from './world.ts';

/** Screens with the map behind them. */
const ON_MAP = new Set(['map', 'animateMap', 'levelPreview', 'levelSuccess', 'levelFail', 'challengeFail']);

/** Prepares the game on the page. The host starts it with `extGameLoad`. */
export function start(studio: Studio): Archery {
  const game = new Archery(studio);
  publishGame(game);
  studio.butEventHandler = butEventHandler(game);
  studio.onResize = () => ON_MAP.has(studio.gameState) && game.setMapData();
  studio.onReturn = () => game.saveDataHandler.refresh();
  studio.onPointer = (x, y) => {
    if (studio.gameState !== 'game' || studio.isWaiting || game.firstRun) noteTap(game, x, y);
  };
  Object.assign(studio.world.page, {
    extGameLoad: () => {
      const { bg } = aLevelData[Math.max(0, game.saveDataHandler.getLastUnlockedLevel())]!;
      studio.load({ assets: firstAssets, later: laterAssets(bg), first: () => initSplash(game) });
    },
  });
  return game;
}
