import { screenOpened } from '../../../platform/pointers.ts';
import type { Layer } from '../scene/layer.ts';

/** Returns the next scroll position on the way to another page: each step covers a tenth of the remaining distance. */
export function slide(from: number, to: number): number {
  const way = to - from;
  return Math.abs(way) < 0.1 ? to : from + way / 10;
}

/**
 * Shows only the page at the scroll position `now`, although a wide window has room for its neighbours. Each page is
 * given with its own position. It is fully visible up to the distance `far` from `now`, and invisible from twice `far`.
 */
export function showPage(pages: readonly (readonly [Layer, number])[], now: number, far: number): void {
  for (const [layer, place] of pages) {
    layer.opacity = 100 * Math.min(1, Math.max(0, 2 - Math.abs(now - place) / far));
    const isShown = layer.opacity > 0;
    if (isShown && !layer.visible) screenOpened();
    layer.visible = isShown;
  }
}
