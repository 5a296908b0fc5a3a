import type { Timed } from '../scene/timed.ts';

interface FadeOptions {
  /** Seconds before the fade begins. */
  wait?: number;
  /** Opacity at the end in percent, 0 by default. */
  to?: number;
  /** Removes the object at the end. */
  remove?: boolean;
  done?: () => void;
}

/** An object, or a whole layer. */
interface Fading {
  opacity: number;
  remove?(): void;
}

/**
 * Changes an opacity evenly. `on` is the screen or layer whose time counts. A later fade of the same object replaces
 * this one.
 */
export function fade(on: Timed, thing: Fading, seconds: number, options: FadeOptions = {}) {
  const { wait = 0, to = 0, remove = false, done } = options;
  return on.time.to(thing, { opacity: to }, seconds, {
    delay: wait,
    done: () => {
      if (remove) thing.remove?.();
      done?.();
    },
  });
}
