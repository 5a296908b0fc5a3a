import { pictureButton } from '../../../kits/canvas-studio/buttons.ts';
import { ArcheryView } from '../play/archery-view.ts';
import { flock } from '../play/birds.ts';
import { writeCentred } from '../play/digits.ts';
import { drifters, playDrifters } from '../play/drifters.ts';
import { OPEN_RANGE } from '../rules/levels.ts';
import type { Archery } from '../world.ts';
import { open, renderRange } from './menu.ts';
import type { ScreenPanel } from './panel.ts';

/** Draws a score below its button, with a small cup before it. */
function score({ game, height, posY }: ScreenPanel, value: number, x: number): void {
  const { pictures } = game;
  const y = 0.7 * height + 75;
  writeCentred(pictures, 'numbersGreen', value, x + posY, y, 0.5);
  const left = x + posY - (String(value).length / 2) * 20.5;
  pictures.at('miniCup', left + 2 - pictures.frame('miniCup').width, y - 5);
}

function art(panel: ScreenPanel): void {
  const { game, height, posY, middle } = panel;
  for (const side of [90, -90]) panel.flares(middle.x + side + posY, 0.7 * height, 0.6, 0.5);
  game.pictures.centred('titleLogo', middle.x - 10 - posY, 0.25 * height);
  score(panel, game.saveDataHandler.challengeBest, middle.x + 101);
  score(panel, game.saveDataHandler.getTotalScore(), middle.x - 77);
}

/** Shows the range behind a menu. */
export function showRange(game: Archery): void {
  game.gameMode = 'levels';
  game.levelNum = OPEN_RANGE;
  game.aArrowsFired = [];
  game.archeryView = new ArcheryView(game, true);
}

export function initStartScreen(game: Archery): void {
  const { studio, pictures, saveDataHandler } = game;
  studio.audio.fadeMusic('menu', 0.5);
  if (saveDataHandler.getTotalScore() > 0 || saveDataHandler.challengeBest > 0) game.firstRun = false;
  showRange(game);
  game.aBirds = flock(game);
  game.aDrifters = drifters(game);
  const moreGames = pictureButton(studio.assetLib.getData('moreGamesBut'), [0, 1], [82, -40], 0.25);
  open(game, {
    state: 'start',
    report: 'SCREEN_HOME',
    buttons: [
      ['playFromStart0', pictures.button('playBut0', [0.5, 0.7], [-86, -2], { noMove: false })],
      ['playFromStart1', pictures.button('playBut1', [0.5, 0.7], [100, 0], { noMove: false })],
      ['moreGamesFromStart', { ...moreGames, leadsOut: true }],
      ['creditsFromStart', pictures.button('infoBut', [1, 0], [-95, 32])],
    ],
    under: () => {
      renderRange(game);
      playDrifters(game);
    },
    art,
  });
}

/** Opens the first screen after loading. */
export function initSplash(game: Archery): void {
  const { audio } = game.studio;
  audio.restoreMute();
  audio.playMusic();
  initStartScreen(game);
}
