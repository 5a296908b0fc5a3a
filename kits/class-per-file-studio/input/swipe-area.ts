import { Container, Rectangle } from 'pixi.js';
import { holdsPhone, type Touch } from '../../../platform/pointers.ts';
import { settings } from '../globals.ts';
import type { Spot } from '../numbers.ts';
import { listen } from './StagePointers.ts';
import { SteadyFinger } from './SteadyFinger.ts';

interface SwipeListener {
  onPressDown(at: Spot): void;
  onPressMove(at: Spot): void;
  onPressUp(): void;
  /** The touch was lost, or another finger has taken over. */
  onPressLost(): void;
}

/** Covers everything visible and reports the swipes of one finger. Fingers that only hold the phone are ignored. */
export function createSwipeArea(listener: SwipeListener): Container {
  const { CANVAS_WIDTH: w, CANVAS_HEIGHT: h } = settings();
  const area = new Container({ hitArea: new Rectangle(-4 * w, -h, 9 * w, 3 * h) });
  let held: Touch | undefined;
  let finger = new SteadyFinger();
  const begin = (touch: Touch) => {
    if (touch.id === held?.id || holdsPhone(touch) || (held && !holdsPhone(held))) return;
    // If a finger takes over by moving, the swipe begins at its place before that move.
    const from = (held && touch.left) ?? touch;
    if (held) listener.onPressLost();
    held = touch;
    finger = new SteadyFinger();
    listener.onPressDown(from);
  };
  listen(area, {
    press: begin,
    move: (touch) => {
      begin(touch);
      if (held?.id !== touch.id) return;
      held = touch;
      finger.moveTo(touch, performance.now());
      listener.onPressMove(touch);
    },
    release: ({ id }, cancelled) => {
      if (held?.id !== id) return;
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
