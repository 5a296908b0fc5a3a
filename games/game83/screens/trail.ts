import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { Thing } from '../../../kits/event-sheet/scene/thing.ts';

const LENGTH = 6;
/** A puck that goes so far in a step has the brightest trail. */
const FASTEST = 20;

/** The puck's light stays behind for a moment, the brighter the faster it is. */
export function trail(layer: Layer, ball: Thing): void {
  const { width, height } = ball;
  const lights = Array.from({ length: LENGTH }, (_, i) => {
    const size = 0.92 - i * 0.09;
    return layer.add(
      new Thing('trail', ball.x, ball.y, {
        picture: 'ball',
        width: width * size,
        height: height * size,
        additive: true,
        opacity: 0,
      }),
    );
  });
  const places: { x: number; y: number }[] = [];
  ball.does({
    step() {
      places.unshift({ x: ball.x, y: ball.y });
      places.length = Math.min(places.length, LENGTH + 1);
      const speed = Math.min(1, Math.hypot(ball.went.x, ball.went.y) / FASTEST);
      lights.forEach((light, i) => {
        const place = places[i + 1];
        if (!place) return;
        light.x = place.x;
        light.y = place.y;
        light.opacity = ((ball.opacity * speed) / 100) * 38 * (1 - i / LENGTH);
      });
    },
  });
}
