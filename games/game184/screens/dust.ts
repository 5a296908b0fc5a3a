import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { piece } from './pieces.ts';

const LASTS = 0.28;

/** A puff of dust on the ground, which removes itself. */
export function dust(layer: Layer, x: number, y: number): void {
  const puff = piece(layer, 'puff', x, y);
  let age = 0;
  puff.does({
    step(seconds) {
      age += seconds;
      puff.frame = (age / LASTS) * 4;
      if (age >= LASTS) puff.remove();
    },
  });
}
