import { pictureButton } from '../../../kits/canvas-studio/buttons.ts';
import { CUPS } from '../rules/tour.ts';
import type { TableTennis } from '../world.ts';
import { Background } from './background.ts';
import { batsScale, openMenu } from './menu.ts';
import type { ScreenPanel } from './panel.ts';

/** Height of the ball above the bat. Every few seconds it hops three times, each time lower. `time` is in seconds. */
function hop(time: number): number {
  let since = (time + 2) % 3.5;
  for (const length of [0.5, 0.36, 0.22]) {
    if (since < length) return 700 * since * (length - since);
    since -= length;
  }
  return 0;
}

function art(panel: ScreenPanel): void {
  const { game, width, height, posY } = panel;
  const { pictures } = game;
  const middle = width / 2;
  const scale = batsScale(game);
  panel.fadeBar(0.57 * height + posY / 2);
  pictures.centred('titleBats', middle, 0.57 * height - posY / 4, scale);
  // The ball comes towards the player when it rises, so it grows.
  const lift = hop(panel.incY / 10);
  const ballY = 0.57 * height - (50 + lift / 2) * scale - posY / 3;
  pictures.centred('titleBall', middle - 50 * scale, ballY, scale * (1 + lift / 90));
  pictures.centred('globeLogo', middle, 0.2 * height + 80 - posY / 2);
  pictures.centred('titleLogo', middle, 0.2 * height - posY);
}

export function initStartScreen(game: TableTennis): void {
  const { studio, firstRun } = game;
  game.flagPage = 0;
  // If the player has repeated the last match of a finished tour, the tour is still finished.
  if (game.saveDataHandler.getCurCupId() === CUPS) game.readPosition();
  studio.audio.fadeMusic('menu', 0.5);
  game.background = new Background(game);
  const moreGames = pictureButton(studio.assetLib.getData('moreGamesBut'), [0, 1], [85, -40], 0.25);
  openMenu(game, {
    state: 'start',
    report: 'SCREEN_HOME',
    needs: [],
    buttons: [
      ['moreGames', { ...moreGames, leadsOut: true }],
      ['credits', game.pictures.button('infoBut', [1, 0], [-90, 32])],
      ['playFromStart', game.pictures.button('playBut', [0.5, 0.85], [0, 0], { noMove: false })],
      ...(firstRun
        ? []
        : ([
            ['changeCountryFromStart', game.pictures.button('changeCountryBut', [1, 1], [-55, -140])],
            ['cupsFromStart', game.pictures.button('cupsBut', [1, 1], [-54, -54])],
          ] as const)),
    ],
    art,
  });
}
