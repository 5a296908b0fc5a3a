import { fingersOn } from '../../kits/event-sheet/window.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export const { seenAt, tapAt } = fingersOn(720, 1280);

export default {
  ready: 'window.LayoutName === "Menu"',
  async toPlay(game) {
    await tapAt(game, 360, 684);
    await game.until('LayoutName === "1Player"');
    await tapAt(game, 360, 721);
    await game.until('LayoutName === "Game"');
  },
  /** Moves the paddle in a figure of eight in front of its own goal. */
  async play(game) {
    const { mouse } = game.page;
    await mouse.move(...seenAt(game, 360, 1000));
    await mouse.down();
    for (let i = 0; i < 150; i++) {
      await mouse.move(...seenAt(game, 360 + 200 * Math.sin(i / 8), 850 + 150 * Math.sin(i / 4)));
      await game.wait(0.03);
    }
    await mouse.up();
  },
} satisfies Way;
