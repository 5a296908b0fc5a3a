import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { Thing, type ThingOptions } from '../../../kits/event-sheet/scene/thing.ts';

/** An object of the pitch that may be drawn above the ground that it stands on. */
export class Standing extends Thing {
  ground: number;

  constructor(name: string, x: number, y: number, options: ThingOptions) {
    super(name, x, y, options);
    this.ground = y;
  }
}

/** Draws what is nearer over what is further up the pitch. */
export const depth_sorting = (layer: Layer): void =>
  layer.sort((thing) => (thing instanceof Standing ? thing.ground : thing.y));
