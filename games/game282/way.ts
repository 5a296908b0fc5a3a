import { tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.s_oMenu',
  async toPlay(game) {
    // Choose a friendly match with one player.
    await tapCanvas(game, 735, 850);
    await game.until('s_oSelectPlayers');
    await tapCanvas(game, 735, 540);
    await game.until('s_oGame');
    // Close the tutorial.
    await game.wait(0.6);
    await tapCanvas(game, 960, 780);
    await game.wait(0.6);
  },
  async play(game) {
    await tapCanvas(game, 960, 840);
    await game.wait(5);
  },
} satisfies Way;
