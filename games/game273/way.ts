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

/** Where the ball comes to rest when play starts. */
const BALL = [418, 1080] as const;

export default {
  ready: 'window.LayoutName === "game"',
  async toPlay(game) {
    await tapAt(game, 360, 641);
    await game.wait(0.5);
  },
  async play(game) {
    await tapAt(game, ...BALL);
    await game.wait(5);
  },
} satisfies Way;
