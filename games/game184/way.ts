import { fingersOn } from '../../kits/event-sheet/window.fixture.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';
import { HEIGHT, PIXELS, WIDTH } from './measures.ts';

export const { tapAt, seenAt } = fingersOn(WIDTH, HEIGHT, PIXELS);

/** Taps a button of the current menu. */
export async function choose(game: OpenGame, frame: number): Promise<void> {
  const shown = `menu_button.find((one) => one.frame === ${frame})`;
  await game.until(shown);
  await game.wait(1);
  const { x, y } = await game.read<{ x: number; y: number }>(shown);
  await tapAt(game, x, y);
}

export default {
  ready: 'window.menu_button?.length === 8',
  async toPlay(game) {
    await choose(game, 0);
    await game.until('Goal === 0');
  },
  async play(game) {
    const { mouse } = game.page;
    await mouse.move(...seenAt(game, 175, 130));
    for (let i = 0; i < 6; i++) {
      await mouse.down();
      await game.wait(0.7);
      await mouse.up();
      await game.wait(0.4);
    }
  },
} satisfies Way;
