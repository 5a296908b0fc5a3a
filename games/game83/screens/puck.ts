import { gleam } from '../../../kits/event-sheet/behaviours/gleam.ts';
import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';

/** Number of lights in the trail. */
const LENGTH = 6;
/** At this speed, in pixels a step, the trail is brightest. */
const FASTEST = 20;

/** Shows the puck and the trail of light behind it. The faster the puck, the brighter the trail. */
export function showPuck(layer: Layer, ball: Thing): void {
  const lights = Array.from({ length: LENGTH }, (_, i) => {
    const size = ball.width * 0.8 * (1 - i * 0.1);
    return layer.picture('trail', ball.x, ball.y, size, size, { opacity: 0 });
  });
  layer.add(ball);
  gleam(layer, 'gleam', ball);
  const places: Point[] = [];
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
        light.opacity = ball.opacity * 0.5 * speed * (1 - i / LENGTH);
      });
    },
  });
}
