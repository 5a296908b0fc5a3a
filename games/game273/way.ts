import { fingersOn } from '../../kits/event-sheet/window.fixture.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

export const { tapAt } = fingersOn(720, 1280);

/** Where the ball comes to rest when play starts. */
const BALL = [418, 1080] as const;

async function toPlay(game: OpenGame): Promise<void> {
  await tapAt(game, 360, 641);
  await game.wait(0.5);
}

export default {
  ready: 'window.LayoutName === "game"',
  toPlay,
  async play(game) {
    await tapAt(game, ...BALL);
    await game.wait(5);
  },
  /** Plays a try that beats the high score. */
  async save(game) {
    // After a try the ball lies elsewhere, so the test returns to the menu first.
    await game.key('Escape');
    await game.wait(0.5);
    await toPlay(game);
    await game.read('highscore = 0');
    await tapAt(game, ...BALL);
    await game.until('highscore > 0');
  },
} satisfies Way;
