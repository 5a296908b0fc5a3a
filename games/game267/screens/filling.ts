import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { Thing } from '../../../kits/event-sheet/scene/thing.ts';

/** The filling of a bar. It begins at the bar's left end, and its own ends are round at every width. */
export class Filling extends Thing {
  constructor(x: number, y: number, height: number) {
    super('filling', x, y, { width: 0, height, originX: 0 });
  }
}

/** Width of the filling when a shot is at full strength. */
export const STRENGTH = 190;

/** The bar for the strength of a shot, with the ball at its left end. */
export function strengthBar(layer: Layer, y: number) {
  return {
    slot: layer.picture('power', 238, y, 222, 36),
    filling: layer.add(new Filling(150, y, 22)),
    ball: layer.picture('ball', 133, y, 46, 46),
  };
}
