import { dragCanvas, tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.s_oMenu',
  async toPlay(game) {
    await tapCanvas(game, 384, 1091);
    await game.until('s_oGame');
    // Close the help panel.
    await tapCanvas(game, 384, 300);
  },
  async play(game) {
    for (let i = 0; i < 2; i++) {
      // Swipe up from the ball's first place.
      await dragCanvas(game, [384, 1050], [384, 700]);
      await game.wait(2);
    }
  },
  async save(game) {
    // Throw far beside the hoop until no life is left.
    while (!(await game.read('s_oEndPanel'))) {
      await dragCanvas(game, [384, 1050], [684, 700]);
      await game.wait(1);
    }
  },
} satisfies Way;
