import { tapIntoGame } from '../../kits/first-studio/board-games/board-way.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.Desk && Desk.current && Desk.current.main.openMenus.length > 1',
  /** A match against the computer, from the home screen over the setup screen. */
  async toPlay(game) {
    await tapIntoGame(game, [422, 197], [494, 342]);
  },
  /** The first throw, then a moment of thought. */
  async play(game) {
    await game.tap(326, 192);
    await game.wait(5);
  },
  /** The player wins a game, and with it a best score. */
  async save(game) {
    await game.read('(Desk.current.numMoves = [60, 60], Desk.current.finishGame(1))');
    await game.wait(1);
  },
} satisfies Way;
