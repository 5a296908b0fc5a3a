import type { TableTennis } from '../world.ts';
import { controlButtons } from './controls.ts';
import { openMenu } from './menu.ts';
import type { ScreenPanel } from './panel.ts';

const VERSION = 'v1.0.2';

function art(panel: ScreenPanel): void {
  const { game, width, height, posY } = panel;
  const { studio } = game;
  panel.dim(0.35);
  const logo = studio.assetLib.getImg('splashLogo');
  studio.ctx.drawImage(logo, (width - logo.width) / 2, 0.45 * height - posY - logo.height / 2);
}

export function initCreditsScreen(game: TableTennis): void {
  openMenu(game, {
    state: 'credits',
    report: 'SCREEN_CREDITS',
    needs: ['splashLogo'],
    buttons: [
      ['backFromCredits', game.pictures.button('backBut', [0, 1], [30, -32])],
      ['resetData', game.pictures.button('resetBut', [1, 1], [-30, -30])],
      ...controlButtons(game, 'Credits'),
    ],
    art,
    over: () => game.panel.write(VERSION, game.panel.width / 2, 20),
  });
}
