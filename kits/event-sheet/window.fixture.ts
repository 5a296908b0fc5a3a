import { fitAll } from '../../platform/fit.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';

/** How to touch places of an open game whose screens measure `w` × `h`. */
export function fingersOn(w: number, h: number) {
  /** Where a place is seen in the window. */
  const seenAt = ({ page }: OpenGame, x: number, y: number): [number, number] => {
    const { width, height } = page.viewportSize()!;
    const { scale, left, top } = fitAll(width, height, w, h);
    return [x * scale + left, y * scale + top];
  };
  return { seenAt, tapAt: (game: OpenGame, x: number, y: number) => game.tap(...seenAt(game, x, y)) };
}
