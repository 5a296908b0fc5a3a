import { tapIntoGame } from '../../kits/first-studio/board-games/board-way.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.Desk && Desk.current && Desk.current.main.openMenus.length > 1',
  /** Starts a game against the computer: from the home screen, through the setup screen. */
  async toPlay(game) {
    await tapIntoGame(game, [422, 224], [482, 342]);
  },
  /** Moves a man by one cell. The computer answers. */
  async play(game) {
    await game.tap(355, 262);
    await game.tap(400, 217);
    await game.wait(5);
  },
} satisfies Way;
