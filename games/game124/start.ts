import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { assetList } from './assets.ts';
import { publishGame } from './page-names.ts';
import { butEventHandler } from './screens/handler.ts';
import { initStartScreen } from './screens/start.ts';
import { DragRacing } from './world.ts';

/** Loads the game as soon as its bundle is there, and opens its first screen. */
export function start(studio: Studio): DragRacing {
  const game = new DragRacing(studio);
  publishGame(game);
  // The canvas has one shape on all phones: its sides fade into the picture around it.
  studio.canvas.style.boxShadow = '0 0 36px 12px rgba(6, 8, 32, 0.7)';
  studio.butEventHandler = butEventHandler(game);
  const first = () => {
    studio.audio.restoreMute();
    studio.audio.playMusic();
    initStartScreen(game);
  };
  studio.load({ assets: assetList, first });
  return game;
}
