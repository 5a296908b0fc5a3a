import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { laterAssets, titleAssets } from './assets.ts';
import { publishGame } from './page-names.ts';
import { areaOf, tables } from './rules/tables.ts';
import { probeTilt } from './screens/controls.ts';
import { butEventHandler } from './screens/handler.ts';
import { centreMap } from './screens/map.ts';
import { initSplash } from './screens/start.ts';
import { Motorbike } from './world.ts';

/** Publishes the game on the page. The host then starts it with `extGameLoad`. */
export function start(studio: Studio): Motorbike {
  const game = new Motorbike(studio);
  publishGame(game);
  studio.butEventHandler = butEventHandler(game);
  studio.onResize = () => centreMap(game);
  studio.onReturn = () => game.saveDataHandler.refresh() && game.readTotals();
  const load = () => {
    const { saveDataHandler: record } = game;
    const bike = record.getLatestBike();
    const level = Math.min(record.getLastUnlockedLevel(), tables.aLevelData.length - 1);
    studio.load({
      assets: titleAssets(bike),
      later: laterAssets(areaOf(level), tables.aLevelData[level]!.sky, bike),
      // Load the sound effects after the pictures of map and race. On a slow connection they would delay the start.
      beforeEffects: 2,
      between: () => probeTilt(game),
      first: () => initSplash(game),
    });
  };
  Object.assign(studio.world.page, { extGameLoad: load });
  return game;
}
