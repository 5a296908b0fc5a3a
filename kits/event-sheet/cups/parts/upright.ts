import type { Layer } from '../../scene/layer.ts';
import type { GameScreen } from '../../scene/screen.ts';

/** Whether the window is that of a phone held upright: there is much room above and below the screen, none beside it. */
export const isUpright = ({ seen }: Pick<GameScreen, 'seen'>): boolean => seen.h > 1.6 * seen.w;

/** What the window shows, in the units of a layer that may be enlarged. */
export function seenOn({ seen, width, height }: GameScreen, { zoom }: Layer): GameScreen['seen'] {
  return {
    x: width / 2 + (seen.x - width / 2) / zoom,
    y: height / 2 + (seen.y - height / 2) / zoom,
    w: seen.w / zoom,
    h: seen.h / zoom,
  };
}

/** Moves a whole layer while the window is upright, in the window's own units. */
export function moveUpright(screen: GameScreen, layer: Layer, x: number, y: number | (() => number)): void {
  screen.does({
    follow() {
      [layer.x, layer.y] = isUpright(screen) ? [x, typeof y === 'number' ? y : y()] : [0, 0];
    },
  });
}
