import type { TableTennis } from '../game.ts';
import { Background } from './background.ts';
import { controlButtons } from './controls.ts';
import { button, openMenu } from './menu.ts';

export function initPause(game: TableTennis): void {
  const middle = [0.5, 0.5] as const;
  game.background = new Background(game);
  openMenu(game, {
    state: 'pause',
    report: 'SCREEN_PAUSE',
    buttons: [
      ['playFromPause', button(game, 'playBut', middle, [0, -100])],
      ['restartFromPause', button(game, 'restartBut', middle, [0, 0])],
      ['quitFromPause', button(game, 'quitBut', middle, [0, 100])],
      ...controlButtons(game, 'Pause'),
    ],
    hasMuteButton: false,
    moves: false,
    art: (panel) => panel.dim(0.75),
  });
}
