import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.Desk && Desk.current && Desk.current.main.openMenus.length > 1',
  /** A game against the computer, from the home screen over the setup screen. */
  async toPlay(game) {
    await game.tap(422, 224);
    await game.wait(1);
    await game.tap(494, 342);
    await game.wait(1);
  },
} satisfies Way;
