import { Container, Rectangle } from 'pixi.js';
import { settings } from '../globals.ts';
import { distanceV2, type Spot } from '../numbers.ts';
import { listen } from './StagePointers.ts';
import { SteadyFinger } from './SteadyFinger.ts';

interface SwipeListener {
  onPressDown(at: Spot): void;
  onPressMove(at: Spot): void;
  onPressUp(): void;
  /** The finger was taken away rather than lifted. */
  onPressLost(): void;
}

/** A thumb that rests on the glass moves less than so far in so many milliseconds. */
const REST = { way: 40, time: 500 };

/**
 * An area over all that can be seen that takes swipes. One finger swipes: others don't count until it has gone. One that only
 * rests there gives way to the first that moves.
 */
export function createSwipeArea(listener: SwipeListener): Container {
  const { CANVAS_WIDTH: w, CANVAS_HEIGHT: h } = settings();
  const area = new Container({ hitArea: new Rectangle(-4 * w, -h, 9 * w, 3 * h) });
  /** Where each came down, or has rested since. */
  const fingers = new Map<number, Spot & { time: number }>();
  let held: number | undefined;
  let hasMoved = false;
  let finger = new SteadyFinger();
  const begin = (id: number, at: Spot) => {
    held = id;
    hasMoved = false;
    finger = new SteadyFinger();
    listener.onPressDown(at);
  };
  listen(area, {
    press: ({ id, x, y }) => {
      fingers.set(id, { x, y, time: performance.now() });
      if (held === undefined) begin(id, { x, y });
    },
    move: ({ id, x, y }) => {
      const time = performance.now();
      const from = fingers.get(id)!;
      const isFar = distanceV2({ x, y }, from) > REST.way;
      if (!isFar && time - from.time > REST.time) fingers.set(id, { x, y, time });
      if (held !== id) {
        if (hasMoved || !isFar) return;
        if (held !== undefined) listener.onPressLost();
        begin(id, from);
      }
      hasMoved ||= isFar;
      finger.moveTo({ x, y }, time);
      listener.onPressMove({ x, y });
    },
    release: ({ id }, cancelled) => {
      fingers.delete(id);
      if (held !== id) return;
      held = undefined;
      hasMoved = false;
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
