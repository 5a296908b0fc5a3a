import { fitAll } from '../../platform/fit.ts';
import type { Size } from '../../platform/window-size.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import { fitPixels } from './view/pixels.ts';

/**
 * Lets browser tests tap on an open game by positions on its screens, which are `w` × `h` units large. `pixels` is the
 * option of the same name in the game. The display must have one device pixel for each page pixel.
 */
export function fingersOn(w: number, h: number, pixels?: Size) {
  /** Converts a position on the screen to a position in the window. */
  const seenAt = ({ page }: OpenGame, x: number, y: number): [number, number] => {
    const { width, height } = page.viewportSize()!;
    const view = pixels ? fitPixels(width, height, { width: w, height: h }, pixels, 1) : fitAll(width, height, w, h);
    return [x * view.scale + view.left, y * view.scale + view.top];
  };
  return { seenAt, tapAt: (game: OpenGame, x: number, y: number) => game.tap(...seenAt(game, x, y)) };
}
