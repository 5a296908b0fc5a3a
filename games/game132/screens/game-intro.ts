import { CUPS, isTourComplete, MATCHES_PER_CUP, opponentOf } from '../rules/tour.ts';
import type { TableTennis } from '../world.ts';
import { batsScale, openMenu } from './menu.ts';
import type { ScreenPanel } from './panel.ts';

/** The frame of the # before the number of a match. */
const NUMBER_SIGN = 10;

function art(panel: ScreenPanel): void {
  const { game, width, height, posY } = panel;
  const { pictures, oGameData } = game;
  const { gameId, userId, enemyId } = oGameData;
  const middle = width / 2;
  panel.fadeBar(0.6 * height + posY / 2);
  pictures.centred('titleBats', middle, 0.3 * height - posY / 2, batsScale(game));

  panel.count(gameId + 1, MATCHES_PER_CUP, 22, 120 - posY / 2);
  panel.cornerCup(gameId);
  // The band for the next match blinks on the cup.
  panel.cupFlipInc += 4 * game.studio.delta;
  if (Math.floor(panel.cupFlipInc) % 2 === 0) {
    const top = 1 - (gameId + 1) / MATCHES_PER_CUP;
    pictures.band('cup2', top, top + 1 / MATCHES_PER_CUP, 5, 5 - posY / 2, 0.8);
  }

  pictures.glyph('largeNumbers', NUMBER_SIGN, middle - 37.5 - 34, 0.2 * height - 66 - posY);
  pictures.glyph('largeNumbers', gameId + 1, middle - 37.5 + 34, 0.2 * height - 66 - posY);
  const y = 0.6 * height - posY / 4;
  pictures.centred('vsText', middle, y, panel.beat);
  game.flag(userId, middle - 120, y, 1.2);
  game.flag(enemyId, middle + 120, y, 1.2);
}

export function initGameIntro(game: TableTennis): void {
  const { oGameData } = game;
  // After the whole tour is won, the player can repeat the last match.
  if (isTourComplete(oGameData)) Object.assign(oGameData, { cupId: CUPS - 1, gameId: MATCHES_PER_CUP - 1 });
  oGameData.enemyId = opponentOf(oGameData, oGameData.userId, game.countryFlags);
  openMenu(game, {
    state: 'gameIntro',
    report: 'SCREEN_LEVELINTRO',
    buttons: [
      ['backFromGameIntro', game.pictures.button('backBut', [0, 1], [30, -32])],
      ['playFromGameIntro', game.pictures.button('playBut', [0.5, 0.85], [0, 0], { noMove: false })],
    ],
    art,
  });
}
