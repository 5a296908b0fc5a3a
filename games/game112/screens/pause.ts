import type { DriftRacing } from '../world.ts';
import { openMenu } from './panel.ts';

const MIDDLE = [0.5, 0.5] as const;

export function initPause(game: DriftRacing): void {
  const { pictures } = game;
  openMenu(game, {
    state: 'pause',
    report: 'SCREEN_PAUSE',
    buttons: [
      ['resumeGameFromPause', pictures.button('playBut', MIDDLE, [0, -62])],
      ['restartGameFromPause', pictures.button('restartBut', MIDDLE, [-85, 62])],
      ['quitGameFromPause', pictures.button('quitBut', MIDDLE, [85, 62])],
    ],
    hasMuteButton: false,
    moves: false,
    art: (panel) => {
      panel.veil();
      panel.centred('pausedPlate', 0, -165);
    },
  });
}
