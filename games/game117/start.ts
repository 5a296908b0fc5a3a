import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { assetList } from './assets.ts';
import { publishGame } from './page-names.ts';
import { probeTilt } from './screens/controls.ts';
import { butEventHandler } from './screens/handler.ts';
import { centreMap } from './screens/map.ts';
import { initSplash } from './screens/start.ts';
import { Motorbike } from './world.ts';

/** Puts the game on the page, ready for the host to start it. */
export function start(studio: Studio): Motorbike {
  const game = new Motorbike(studio);
  publishGame(game);
  studio.butEventHandler = butEventHandler(game);
  studio.onResize = () => centreMap(game);
  const load = () => studio.load({ assets: assetList, between: () => probeTilt(game), first: () => initSplash(game) });
  Object.assign(studio.world.page, { extGameLoad: load });
  return game;
}
