import { tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

/** Waits at most this many seconds for the game's pictures. */
const FILES = 30;
const MOST_TAPS = 20;

export default {
  ready: 'window.s_oMenu',
  async toPlay(game) {
    await tapCanvas(game, 640, 640);
    await game.until('s_oGame', FILES);
    // Close the help panel. It ignores taps while it slides in.
    for (let taps = 0; taps < MOST_TAPS && (await game.read('s_oGame._iStage === 0')); taps++) {
      await game.wait(0.6);
      await tapCanvas(game, 640, 384);
    }
    await game.until('s_oGame && s_oGame._bStartShoot');
  },
  async play(game) {
    await game.key('ArrowRight');
    await game.wait(3);
    await game.key('Space');
    await game.wait(1);
  },
} satisfies Way;
