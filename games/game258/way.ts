import { tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.s_oMenu',
  async toPlay(game) {
    // Choose the boosted mode, one player and the easy level.
    await tapCanvas(game, 785, 1200);
    await game.until('s_oSelectPlayers');
    await tapCanvas(game, 335, 700);
    await game.until('s_oLevelMenu');
    await tapCanvas(game, 300, 742);
    await game.until('s_oGame');
    // Close the tutorial.
    await tapCanvas(game, 560, 988);
    await game.wait(0.6);
  },
  async play(game) {
    await tapCanvas(game, 560, 700);
    await game.wait(3);
  },
} satisfies Way;
