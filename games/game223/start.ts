import { currentVehicle } from '../../kits/canvas-studio/race/garage.ts';
import { publishSteps } from '../../kits/canvas-studio/race/page-names.ts';
import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { loadInTurn } from '../../platform/loading.ts';
import { assetList, laterAssets } from './assets.ts';
import { publishGame } from './page-names.ts';
import { setConfig } from './rules/catalogue.ts';
import { isOpen } from './rules/map.ts';
import { getEnemy, getJumpArray, getRaceData } from './rules/opponents.ts';
import { newPrize } from './rules/result.ts';
import { butEventHandler } from './screens/handler.ts';
import { takeOver } from './screens/map.ts';
import { keepUnderAdvert } from './screens/result.ts';
import { initStartScreen } from './screens/start.ts';
import { MonsterTrucks } from './world.ts';

/** Prepares the game on the page. The host starts it with `extGameLoad`. */
export function start(studio: Studio): MonsterTrucks {
  const game = new MonsterTrucks(studio);
  publishGame(game);
  // The canvas has the same shape on all phones. A shadow softens its edges against the pattern around it.
  studio.canvas.style.boxShadow = '0 0 36px 12px rgba(6, 8, 32, 0.7)';
  studio.butEventHandler = butEventHandler(game);
  studio.onReturn = () => {
    if (game.saveDataHandler.refresh()) takeOver(game);
  };
  studio.running.causes.watch(() => studio.running.causes.has('hidden') && keepUnderAdvert(game));
  const first = () => {
    game.readAll();
    studio.audio.playMusic();
    initStartScreen(game);
  };
  const extGameLoad = () => {
    const { oUserCareerData: career, aPinDisplay: pins } = game;
    const race = [career, 'career', pins.find(isOpen) ?? pins[0]!] as const;
    const later = laterAssets(getRaceData(...race).background, [currentVehicle(game).body, getEnemy(...race).body]);
    studio.load({ assets: assetList, later, first });
  };
  const { page } = studio.world;
  const gameLoaded = () => {
    setConfig();
    first();
  };
  const preloadAudio = async () => {
    const { effects, music } = studio.audio.files;
    await loadInTurn([[...effects, ...music]]);
    gameLoaded();
  };
  const prize = () => {
    const race = [game.oUserCareerData, game.raceType, game.oPrevCareerData] as const;
    return newPrize({ ...getRaceData(...race), aJumpPos: getJumpArray(...race) });
  };
  publishSteps(game, { load: extGameLoad, initSplash: first, newPrize: prize }, page);
  Object.assign(page, { extGameLoad, preloadAudio, gameLoaded });
  return game;
}
