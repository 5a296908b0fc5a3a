import { pictureButton } from '../../../kits/canvas-studio/buttons.ts';
import { LAST_MODEL } from '../rules/catalogue.ts';
import type { DragRacing } from '../world.ts';
import { openMenu } from './menu.ts';
import { CALM_SLIDE } from './panel.ts';

/** Reads the stored record, and finds out which explanations the player still needs. */
function readPlayer(game: DragRacing): void {
  game.readRecord();
  const { cash, careerStage, careerRace, curCarId } = game.oUserCareerData;
  game.curShopCarId = Math.min(LAST_MODEL, curCarId + 1);
  game.firstRun = careerStage === 1 && careerRace === 1 && cash === 250;
  game.firstNitroStage = game.aUserGarageData.some((car) => car.nitroUpgrade > 0) ? 2 : 0;
}

export function initStartScreen(game: DragRacing): void {
  const { studio, pictures } = game;
  readPlayer(game);
  game.scene = null;
  openMenu(game, {
    state: 'start',
    report: 'SCREEN_HOME',
    background: 'title',
    buttons: [
      ['gotoRaceSelectFromStart', pictures.button('raceBut', [0, 0], [614, 377], { noMove: false })],
      ['gotoGarageFromStart', pictures.button('garageBut', [0, 0], [445, 414])],
      ['moreGames', pictureButton(studio.assetLib.getData('moreGamesBut'), [0, 0], [250, 414], 0.22)],
      ['credits', pictures.button('creditsBut', [0, 0], [81, 414])],
    ],
  });
  studio.audio.fadeMusic('menu', 1);
}

export function initCreditsScreen(game: DragRacing): void {
  const { pictures } = game;
  openMenu(game, {
    state: 'credits',
    report: 'SCREEN_CREDITS',
    background: 'raceSelectBg',
    slide: CALM_SLIDE,
    buttons: [
      ['backFromCredits', pictures.button('backBut', [0, 0], [81, 414], { noMove: false })],
      ['clearData', pictures.button('clearDataBut', [0, 0], [95, 40])],
    ],
  });
}

/** Deletes all progress of the player. */
export function clearData(game: DragRacing): void {
  game.saveDataHandler.resetData();
  initStartScreen(game);
}
