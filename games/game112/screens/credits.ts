import type { DriftRacing } from '../world.ts';
import { openMenu } from './panel.ts';

const VERSION = 'v1.0.4';

export function initCreditsScreen(game: DriftRacing): void {
  const { pictures, studio } = game;
  openMenu(game, {
    state: 'credits',
    report: 'SCREEN_CREDITS',
    needs: ['credits'],
    buttons: [
      ['backFromCredits', pictures.button('backBut', [0, 1], [30, -30])],
      ['resetData', pictures.button('resetBut', [1, 1], [-30, -30])],
    ],
    art: (panel) => {
      panel.dim(0.35);
      const credits = studio.assetLib.getImg('credits');
      const left = (panel.width - credits.width) / 2;
      studio.ctx.drawImage(credits, left, (panel.height - credits.height) / 2 - panel.posY);
    },
    over: () => {
      const { width, height } = studio.canvas;
      studio.panel!.write(VERSION, width / 2, height - 20, 'right');
    },
  });
}
