import { tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.s_oMenu',
  async toPlay(game) {
    await game.wait(0.5);
    await tapCanvas(game, 640, 584);
    await game.until('s_oLevelMenu');
    await game.wait(0.5);
    // The first match.
    await tapCanvas(game, 366, 355);
    await game.until('s_oGame');
    await game.wait(0.5);
    // Away with the help panel.
    await tapCanvas(game, 640, 564);
    await game.wait(0.6);
  },
  async play(game) {
    for (const x of [500, 800, 640]) {
      await tapCanvas(game, x, 450);
      await game.wait(1.2);
    }
  },
} satisfies Way;
