import { screenOpened } from '../../../platform/pointers.ts';
import type { Layer } from '../scene/layer.ts';

/** One step on the way from page to page, slower and slower. */
export function slide(from: number, to: number): number {
  const way = to - from;
  return Math.abs(way) < 0.1 ? to : from + way / 10;
}

/**
 * Of pages side by side, each with its place, only the one that was gone to shows: a wide window has room for more.
 * A page begins to fade when it is `far` from `now`, and at twice that it has gone.
 */
export function showPage(pages: readonly (readonly [Layer, number])[], now: number, far: number): void {
  for (const [layer, place] of pages) {
    layer.opacity = 100 * Math.min(1, Math.max(0, 2 - Math.abs(now - place) / far));
    const isShown = layer.opacity > 0;
    if (isShown && !layer.visible) screenOpened();
    layer.visible = isShown;
  }
}
