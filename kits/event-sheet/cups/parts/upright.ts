import type { Layer } from '../../scene/layer.ts';
import type { GameScreen } from '../../scene/screen.ts';

/** Whether the window is much higher than wide, as on a phone that is held upright. */
export const isUpright = ({ seen }: Pick<GameScreen, 'seen'>): boolean => seen.h > 1.6 * seen.w;

/** The area that the window shows, in units of a layer that may be enlarged. */
export function seenOn({ seen, width, height }: GameScreen, { zoom }: Layer): GameScreen['seen'] {
  return {
    x: width / 2 + (seen.x - width / 2) / zoom,
    y: height / 2 + (seen.y - height / 2) / zoom,
    w: seen.w / zoom,
    h: seen.h / zoom,
  };
}

/** Moves a layer by this distance while the window is upright. The distance is in the screen's units. */
export function moveUpright(screen: GameScreen, layer: Layer, x: number, y: number | (() => number)): void {
  screen.does({
    follow() {
      [layer.x, layer.y] = isUpright(screen) ? [x, typeof y === 'number' ? y : y()] : [0, 0];
    },
  });
}
