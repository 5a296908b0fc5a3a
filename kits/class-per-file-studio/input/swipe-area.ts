import { Container, Rectangle } from 'pixi.js';
import { settings } from '../globals.ts';
import type { Spot } from '../numbers.ts';
import { listen } from './StagePointers.ts';
import { SteadyFinger } from './SteadyFinger.ts';

interface SwipeListener {
  onPressDown(at: Spot): void;
  onPressMove(at: Spot): void;
  onPressUp(): void;
  /** The finger was taken away rather than lifted. */
  onPressLost(): void;
}

/** An area over all that can be seen that takes swipes. One finger swipes: others that come down meanwhile don't count. */
export function createSwipeArea(listener: SwipeListener): Container {
  const { CANVAS_WIDTH: w, CANVAS_HEIGHT: h } = settings();
  const area = new Container({ hitArea: new Rectangle(-4 * w, -h, 9 * w, 3 * h) });
  let held: number | undefined;
  let finger = new SteadyFinger();
  listen(area, {
    press: ({ id, x, y }) => {
      if (held !== undefined) return;
      held = id;
      finger = new SteadyFinger();
      listener.onPressDown({ x, y });
    },
    move: ({ id, x, y }) => {
      if (held !== id) return;
      finger.moveTo({ x, y }, performance.now());
      listener.onPressMove({ x, y });
    },
    release: ({ id }, cancelled) => {
      if (held !== id) return;
      held = undefined;
      if (cancelled) {
        listener.onPressLost();
        return;
      }
      const aimed = finger.lift(performance.now());
      if (aimed) listener.onPressMove(aimed);
      listener.onPressUp();
    },
  });
  return area;
}
