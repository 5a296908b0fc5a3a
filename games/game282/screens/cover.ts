import { type Container, Rectangle } from 'pixi.js';
import { listen } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { settings } from '../globals.ts';

const { CANVAS_WIDTH: W, CANVAS_HEIGHT: H } = settings;

/** Blocks new presses on everything below it. Buttons that are held stay held. */
export function cover(parent?: Container): Layer {
  const layer = new Layer(parent);
  layer.hitArea = new Rectangle(-4 * W, -4 * H, 9 * W, 9 * H);
  listen(layer, {});
  return layer;
}
