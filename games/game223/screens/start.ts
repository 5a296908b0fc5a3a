import { pictureButton } from '../../../kits/canvas-studio/buttons.ts';
import type { MonsterTrucks } from '../world.ts';
import { openMenu } from './menu.ts';

const VERSION = 'v1.0.6';

export function initStartScreen(game: MonsterTrucks): void {
  const { studio, pictures } = game;
  game.readPlayer();
  game.scene = null;
  const moreGames = pictureButton(studio.assetLib.getData('moreGamesBut'), [0, 0], [88, 405], 0.25);
  openMenu(game, {
    state: 'start',
    background: 'title',
    slide: false,
    rects: [['gotoMapFromStart', { aRect: [506, 367, 700, 450] }, {}]],
    buttons: [
      ['moreGames', { ...moreGames, leadsOut: true }],
      ['credits', pictures.button('creditsBut', [0, 0], [628, 27])],
    ],
  });
  game.panel.titleTween();
  studio.audio.fadeMusic('menu', 0.1);
}

export function initCreditsScreen(game: MonsterTrucks): void {
  const { pictures, studio } = game;
  openMenu(game, {
    state: 'credits',
    report: 'SCREEN_CREDITS',
    background: 'title',
    buttons: [
      ['backFromCredits', pictures.button('backBut', [0, 0], [40, 425])],
      ['clearData', pictures.button('resetDataBut', [0, 0], [659, 425])],
    ],
    above: () => {
      const { ctx } = studio;
      ctx.fillStyle = '#000000';
      ctx.font = '12px Helvetica';
      ctx.textAlign = 'center';
      ctx.fillText(VERSION, 350, 445);
    },
  });
}

/** Deletes the player's record. */
export function clearData(game: MonsterTrucks): void {
  game.saveDataHandler.resetData();
  game.readAll();
  initStartScreen(game);
}
