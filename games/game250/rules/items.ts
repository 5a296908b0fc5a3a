import { clamp } from '../../../platform/numbers.ts';
import type { Frame } from './atlas.ts';
import { state } from './state.ts';

// Things that scripts of the page can hang above the pitch. The game itself has none.

const itemOffsetMax = 1;

export function addItem(segment: number, sprite: Frame, xPosition: number): void {
  state.segments[segment]?.items.push({ sprite, xPosition, visible: 1 });
}

export function resetItems(): void {
  for (const segment of state.segments) segment.items.length = 0;
}

/** Adds a chain of items, one every `step` segments. It goes from side to side between two limits. */
export function itemsKette(
  first: number,
  sprite: Frame,
  step: number,
  start: number,
  sideways: number,
  count: number,
): void {
  let offset = clamp(start, -itemOffsetMax, itemOffsetMax);
  let direction = sideways < 0 ? -1 : 1;
  for (let i = 0; i < count; i++) {
    offset += Math.abs(sideways) * direction;
    if (Math.abs(offset) >= itemOffsetMax) {
      direction = -direction;
      offset = clamp(offset, -itemOffsetMax, itemOffsetMax);
    }
    addItem(first + i * step, sprite, offset);
  }
}
