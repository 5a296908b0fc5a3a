import type { Timed } from '../scene/timed.ts';

interface FadeOptions {
  /** Seconds before it begins. */
  wait?: number;
  /** Percent at the end, 0 by default. */
  to?: number;
  /** Takes the object off the screen at the end. */
  remove?: boolean;
  done?: () => void;
}

/** An object, or a whole layer. */
interface Fading {
  opacity: number;
  remove?(): void;
}

/** Moves an opacity evenly to another one, in the time of the screen or of a layer. A later fade takes over. */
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
