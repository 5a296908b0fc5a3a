import { dragCanvas, tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

/** Waits at most this many seconds for the game's pictures. */
const FILES = 30;
/** A swipe from the ball towards the upper right corner. */
const CORNER = [
  [735, 488],
  [1020, 130],
] as const;

export default {
  ready: 'window.s_oMenu',
  async toPlay(game) {
    await tapCanvas(game, 790, 510);
    await game.until('s_oGame', FILES);
  },
  async play(game) {
    for (let i = 0; i < 2; i++) {
      await dragCanvas(game, ...CORNER);
      await game.wait(4);
    }
  },
  async save(game) {
    while (!(await game.read('s_oGame._iGameState === STATE_FINISH'))) {
      await dragCanvas(game, ...CORNER);
      await game.wait(1);
    }
  },
} satisfies Way;
