import type { GameScreen } from '../scene/screen.ts';
import type { Thing } from '../scene/thing.ts';

export interface FadeOptions {
  /** Seconds before it begins. */
  wait?: number;
  /** Percent at the end, 0 by default. */
  to?: number;
  /** Takes the object off the screen at the end. */
  remove?: boolean;
  done?: () => void;
}

/** Moves an object's opacity evenly to another one. A later fade takes over. */
export function fade(screen: GameScreen, thing: Thing, seconds: number, options: FadeOptions = {}) {
  const { wait = 0, to = 0, remove = false, done } = options;
  return screen.time.to(thing, { opacity: to }, seconds, {
    delay: wait,
    done: () => {
      if (remove) thing.remove();
      done?.();
    },
  });
}
