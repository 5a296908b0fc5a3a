import type { TableTennis } from '../world.ts';
import { Background } from './background.ts';
import { controlButtons } from './controls.ts';
import { openMenu } from './menu.ts';

export function initPause(game: TableTennis): void {
  const middle = [0.5, 0.5] as const;
  game.background = new Background(game);
  openMenu(game, {
    state: 'pause',
    report: 'SCREEN_PAUSE',
    buttons: [
      ['playFromPause', game.pictures.button('playBut', middle, [0, -100])],
      ['restartFromPause', game.pictures.button('restartBut', middle, [0, 0])],
      ['quitFromPause', game.pictures.button('quitBut', middle, [0, 100])],
      ...controlButtons(game, 'Pause'),
    ],
    hasMuteButton: false,
    moves: false,
    art: (panel) => {
      panel.veil();
      game.pictures.centred('pausedPlate', panel.width / 2, panel.height / 2 - 195);
    },
  });
}
