import type { Archery } from '../world.ts';
import { appButtons, backButton, open, renderRange } from './menu.ts';
import type { ScreenPanel } from './panel.ts';
import { showRange } from './start.ts';

const VERSION = 'v1.0.5';

function art(panel: ScreenPanel): void {
  const { ctx, assetLib } = panel.game.studio;
  const { x, y } = panel.middle;
  panel.dim(0.35);
  const logo = assetLib.getImg('splashLogo');
  ctx.drawImage(logo, x - logo.width / 2, y - logo.height / 2 - panel.posY);
}

export function initCreditsScreen(game: Archery): void {
  showRange(game);
  open(game, {
    state: 'credits',
    report: 'SCREEN_CREDITS',
    buttons: () => [
      ['backFromCredits', backButton(game)],
      ['resetData', game.pictures.button('resetBut', [1, 1], [-55, -35])],
      ...appButtons(game, 130),
    ],
    under: () => renderRange(game),
    art,
    over: () => game.panel.write(VERSION, game.panel.middle.x + game.panel.posY, game.panel.height - 10),
  });
}
