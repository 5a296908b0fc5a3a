import type { Layer } from '../scene/layer.ts';
import type { Thing } from '../scene/thing.ts';

/** Puts a picture of light on an object. The light moves with the object, but doesn't turn with it. */
export function gleam(layer: Layer, name: string, thing: Thing): void {
  const light = layer.picture(name, thing.x, thing.y, thing.width, thing.height);
  light.follows(() => {
    const { x, y, width, height, zoom, stretch, opacity } = thing;
    Object.assign(light, { x, y, width, height, zoom, stretch, opacity });
  });
}
