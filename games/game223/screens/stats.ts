import type { MonsterTrucks } from '../world.ts';
import { openMenu } from './menu.ts';

/** Opens the screen with the trophies, which has fireworks. */
export function initStats(game: MonsterTrucks): void {
  const { studio, pictures } = game;
  let untilNext = 0.25;
  openMenu(game, {
    state: 'stats',
    report: 'SCREEN_OTHER',
    title: 'trophies',
    background: 'garage',
    buttons: [['backFromStats', pictures.button('backBut', [0, 0], [40, 425])]],
    above: () => {
      untilNext -= studio.delta;
      if (untilNext > 0) return;
      untilNext = 0.25 + studio.world.random();
      game.addFireworks(1, [50, 50, 600, 350], 1, 2);
    },
  });
}
