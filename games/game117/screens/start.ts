import { pictureButton } from '../../../kits/canvas-studio/buttons.ts';
import type { Motorbike } from '../world.ts';
import { BIKE } from './draw-bike.ts';
import { bikeButton, openMenu, shopButton } from './menu.ts';
import type { ScreenPanel } from './panel.ts';
import { readyPicturesSoon } from './ready-pictures.ts';

const VERSION = 'v1.0.1';

/** Runs when the first files are loaded. */
export function initSplash(game: Motorbike): void {
  game.studio.gameState = 'splash';
  game.getLatestData();
  game.studio.audio.playMusic();
  readyPicturesSoon(game.studio);
  initStartScreen(game);
}

/** Height of bike and rider on the title. */
const TALL = 235;

/** Draws the player's bike on the title: beside the play button, or above it on an upright phone. */
function drawBike({ game, width, height, posY }: ScreenPanel): void {
  const { ctx, assetLib } = game.studio;
  const img = assetLib.getImg(`bike${game.curBike}`);
  const isWide = width > height;
  const [x, foot, size] = isWide ? [width / 2 - 250, 0.96 * height, 1] : [width / 2, 0.635 * height, 1.05];
  const w = (BIKE.width * size * TALL) / BIKE.tall;
  ctx.drawImage(img, x - w / 2 - posY, foot - size * TALL, w, (img.height * w) / img.width);
}

function art(panel: ScreenPanel): void {
  const { game, width, height, posY } = panel;
  drawBike(panel);
  panel.flares(width / 2 + posY, 0.7 * height, [0.75, 0.5], [1, 0.75]);
  const logo = game.pictures.frame('titleLogo');
  game.pictures.centred('titleLogo', width / 2 + 5 - posY, 0.3 * height, Math.max(500, 0.75 * width) / logo.width);
}

export function initStartScreen(game: Motorbike): void {
  const { studio, pictures } = game;
  studio.audio.fadeMusic('menu', 0.5);
  game.levelNum = 0;
  const moreGames = pictureButton(studio.assetLib.getData('moreGamesBut'), [0, 1], [100, -45], 0.3);
  openMenu(game, {
    state: 'start',
    report: 'SCREEN_HOME',
    needs: [`bike${game.curBike}`],
    background: 'titleBg',
    buttons: [
      ['playFromStart', pictures.button('playBut', [0.5, 0.7], [0, 0], { noMove: false })],
      ['moreGames', { ...moreGames, leadsOut: true }],
      ['credits', pictures.button('infoBut', [1, 0], [-80, 30])],
      ['shopFromStart', shopButton(game)],
      ['bikeFromStart', bikeButton(game)],
    ],
    art,
  });
}

export function initCreditsScreen(game: Motorbike): void {
  const { pictures } = game;
  openMenu(game, {
    state: 'credits',
    report: 'SCREEN_CREDITS',
    needs: ['splashLogo'],
    background: 'titleBg',
    buttons: [
      ['backFromCredits', pictures.button('backBut', [0, 1], [50, -40])],
      ['resetData', pictures.button('resetBut', [1, 1], [-30, -30])],
    ],
    art: (panel) => {
      panel.dim(0.5);
      panel.image('splashLogo', panel.width / 2, panel.height / 2 - panel.posY);
    },
    over: () => game.panel.write(VERSION, game.panel.width / 2, game.panel.height - 20),
  });
}
