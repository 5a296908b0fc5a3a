import { currentVehicle } from '../../kits/canvas-studio/race/garage.ts';
import { publishSteps } from '../../kits/canvas-studio/race/page-names.ts';
import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { assetList, laterAssets } from './assets.ts';
import { publishGame } from './page-names.ts';
import { getEnemy, getRaceData } from './rules/opponents.ts';
import { newPrize } from './rules/result.ts';
import { butEventHandler } from './screens/handler.ts';
import { reopen, reopenWhenTurned, takeOver } from './screens/reopen.ts';
import { initStartScreen } from './screens/start.ts';
import { DragRacing } from './world.ts';

/** Creates the game, loads its files and opens its first screen. */
export function start(studio: Studio): DragRacing {
  const game = new DragRacing(studio);
  publishGame(game);
  // The canvas has the same shape on all phones. This shadow lets its sides fade into the picture around it.
  studio.canvas.style.boxShadow = '0 0 36px 12px rgba(6, 8, 32, 0.7)';
  studio.butEventHandler = butEventHandler(game);
  studio.onReturn = () => {
    if (game.saveDataHandler.refresh()) takeOver(game);
  };
  const first = () => {
    studio.audio.restoreMute();
    studio.audio.playMusic();
    initStartScreen(game);
  };
  const load = () => {
    const { background } = getRaceData(game, 'career');
    const later = laterAssets(background, [currentVehicle(game).body, getEnemy(game, 'career').body]);
    studio.load({ assets: assetList, later, first });
  };
  const steps = { load, initSplash: first, goOn: () => reopen(game) };
  publishSteps(game, { ...steps, newPrize: () => newPrize(getRaceData(game, game.raceType)) }, studio.world.page);
  reopenWhenTurned(game);
  load();
  return game;
}
