import type { View } from '../../../platform/fit.ts';
import type { Size } from '../../../platform/window-size.ts';

/**
 * The view of a game with pixel art. A unit is as many whole device pixels wide as possible while the window still
 * shows an area of the size `least`. If the window has room for more, it shows more of the screen.
 */
export function fitPixels(
  width: number,
  height: number,
  screen: Size,
  least: Size,
  density = window.devicePixelRatio || 1,
): View {
  const most = Math.min(width / least.width, height / least.height) * density;
  const scale = Math.max(1, Math.floor(most)) / density;
  const x = -Math.round((width / scale - screen.width) / 2);
  const y = -Math.round((height / scale - screen.height) / 2);
  return { scale, left: -x * scale, top: -y * scale, seen: { x, y, w: width / scale, h: height / scale } };
}
