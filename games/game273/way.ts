import { fingersOn } from '../../kits/event-sheet/window.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export const { tapAt } = fingersOn(720, 1280);

/** Where the ball comes to rest when play starts. */
const BALL = [418, 1080] as const;

export default {
  ready: 'window.LayoutName === "game"',
  async toPlay(game) {
    await tapAt(game, 360, 641);
    await game.wait(0.5);
  },
  async play(game) {
    await tapAt(game, ...BALL);
    await game.wait(5);
  },
  /** A try that beats the best one. */
  async save(game) {
    await game.read('highscore = 0');
    await tapAt(game, ...BALL);
    await game.until('highscore > 0');
  },
} satisfies Way;
