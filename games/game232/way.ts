import { tapIntoGame } from '../../kits/first-studio/board-games/board-way.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.Desk && Desk.current && Desk.current.main.openMenus.length > 1',
  /** A game against the computer, from the home screen over the setup screen. */
  async toPlay(game) {
    await tapIntoGame(game, [422, 224], [482, 342]);
  },
  /** A man goes one cell on; the computer answers. */
  async play(game) {
    await game.tap(355, 262);
    await game.tap(400, 217);
    await game.wait(5);
  },
} satisfies Way;
