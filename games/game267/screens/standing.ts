import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { Thing, type ThingOptions } from '../../../kits/event-sheet/scene/thing.ts';

/** An object on the pitch. `ground` is the y of the ground below it, because it may be in the air. */
export class Standing extends Thing {
  ground: number;

  constructor(name: string, x: number, y: number, options: ThingOptions) {
    super(name, x, y, options);
    this.ground = y;
  }
}

/** Draws near objects over those that are further up the pitch. */
export const depth_sorting = (layer: Layer): void =>
  layer.sort((thing) => (thing instanceof Standing ? thing.ground : thing.y));
