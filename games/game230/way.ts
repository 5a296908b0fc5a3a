import { tapIntoGame } from '../../kits/first-studio/board-games/board-way.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.Desk && Desk.current && Desk.current.main.openMenus.length > 1',
  /** Starts a match against the computer: from the home screen, through the setup screen. */
  async toPlay(game) {
    await tapIntoGame(game, [422, 197], [494, 342]);
  },
  /** Makes the opening roll, and waits. */
  async play(game) {
    await game.tap(326, 192);
    await game.wait(5);
  },
  /** Ends a game with a victory, which also sets a best score. */
  async save(game) {
    await game.read('(Desk.current.numMoves = [60, 60], Desk.current.finishGame(1))');
    await game.wait(1);
  },
} satisfies Way;
