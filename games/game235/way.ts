import { tapIntoGame } from '../../kits/first-studio/board-games/board-way.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.Desk && Desk.current && Desk.current.main.openMenus.length > 1',
  /** Starts a game against the computer: from the home screen, through the setup screen. */
  async toPlay(game) {
    await tapIntoGame(game, [422, 224], [494, 342]);
  },
} satisfies Way;
