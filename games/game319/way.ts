import { tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

/** A test fails after this many taps. The next screen opens only after its pictures have loaded. */
const MOST_TAPS = 70;

/** Taps until the condition `hasWorked` is true. */
async function tapTo(game: OpenGame, x: number, y: number, hasWorked: string): Promise<void> {
  for (let taps = 0; !(await game.read(hasWorked)); taps++) {
    if (taps === MOST_TAPS) throw new Error(`taps don't lead to ${hasWorked}`);
    await tapCanvas(game, x, y);
    await game.wait(0.4);
  }
}

export default {
  ready: 'window.s_oMenu',
  async toPlay(game) {
    const isStored = await game.read('localStorage.LevelReached !== undefined');
    await tapTo(game, isStored ? 840 : 640, isStored ? 538 : 584, '!!s_oLevelMenu');
    // Open the first match, then close its help panel.
    await tapTo(game, 366, 355, '!!s_oGame');
    await tapTo(game, 640, 564, 's_oGame._iGameState === STATE_PLAY');
  },
  async play(game) {
    for (const x of [500, 800, 640]) {
      await tapCanvas(game, x, 450);
      await game.wait(1.2);
    }
  },
} satisfies Way;
