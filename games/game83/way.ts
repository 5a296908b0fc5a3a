import { fitAll } from '../../platform/fit.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

/** Where a place of the game's 720 × 1280 is seen in the window. */
export function seenAt({ page }: OpenGame, x: number, y: number): [number, number] {
  const { width, height } = page.viewportSize()!;
  const { scale, left, top } = fitAll(width, height, 720, 1280);
  return [x * scale + left, y * scale + top];
}

export const tapAt = (game: OpenGame, x: number, y: number) => game.tap(...seenAt(game, x, y));

export default {
  ready: 'window.LayoutName === "Menu"',
  async toPlay(game) {
    await tapAt(game, 360, 684);
    await game.until('LayoutName === "1Player"');
    await tapAt(game, 360, 721);
    await game.until('LayoutName === "Game"');
  },
  /** Follows an eight before the own goal. */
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
