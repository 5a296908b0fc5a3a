import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';

/** Lays the stadium's light on a ball: it doesn't turn with it. */
export function light(layer: Layer, ball: Thing): void {
  const gleam = layer.picture('ballgleam', ball.x, ball.y, ball.width, ball.height);
  gleam.does({
    follow() {
      const { x, y, width, height, zoom, stretch } = ball;
      Object.assign(gleam, { x, y, width, height, zoom, stretch });
    },
  });
}
