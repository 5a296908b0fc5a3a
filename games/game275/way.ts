import { tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

/** Waits at most this many seconds for the game's pictures. */
const FILES = 30;

export default {
  ready: 'window.s_oMenu',
  async toPlay(game) {
    await tapCanvas(game, 395, 735);
    await game.until('s_oGame', FILES);
    await game.until('s_oGame._bClick');
  },
  async play(game) {
    await game.until('s_oGame._iBallThrowed');
    await game.wait(0.7);
    await tapCanvas(game, 395, 800);
    await game.wait(3);
  },
} satisfies Way;
