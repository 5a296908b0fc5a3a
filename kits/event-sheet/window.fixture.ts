import { fitAll } from '../../platform/fit.ts';
import type { Size } from '../../platform/window-size.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import { fitPixels } from './view/pixels.ts';

/** How to touch places of an open game whose screens measure `w` × `h`; `pixels` as the game's own, at density 1. */
export function fingersOn(w: number, h: number, pixels?: Size) {
  /** Where a place is seen in the window. */
  const seenAt = ({ page }: OpenGame, x: number, y: number): [number, number] => {
    const { width, height } = page.viewportSize()!;
    const view = pixels ? fitPixels(width, height, { width: w, height: h }, pixels, 1) : fitAll(width, height, w, h);
    return [x * view.scale + view.left, y * view.scale + view.top];
  };
  return { seenAt, tapAt: (game: OpenGame, x: number, y: number) => game.tap(...seenAt(game, x, y)) };
}
