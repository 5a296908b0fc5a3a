import { Container, Rectangle } from 'pixi.js';
import { listen } from '../../../kits/class-per-file-studio/StagePointers.ts';
import type { Settings } from '../rules/settings.ts';
import type { Spot } from '../rules/throw.ts';
import { SteadyFinger } from './SteadyFinger.ts';

interface SwipeListener {
  onPressDown(at: Spot): void;
  onPressMove(at: Spot): void;
  onPressUp(): void;
  /** Whether the player sees that letting go there would score. */
  isOnTarget(at: Spot): boolean;
  /** The finger was taken away rather than lifted. */
  onPressLost(): void;
}

/** The area that takes the swipe. One finger throws: others that come down meanwhile don't count. */
export function createThrowArea({ CANVAS_WIDTH: w, CANVAS_HEIGHT: h }: Settings, listener: SwipeListener): Container {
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
      const aimed = finger.lift(performance.now(), (at) => listener.isOnTarget(at));
      if (aimed) listener.onPressMove(aimed);
      listener.onPressUp();
    },
  });
  return area;
}
