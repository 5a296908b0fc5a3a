import { Tweens } from '../../../platform/tweens.ts';

/** Screens and layers each have their own time, with waits and tweens that end with them. */
export class Timed {
  readonly time = new Tweens();

  /** Calls `action` after some seconds, but never before the next step. */
  wait(seconds: number, action: () => void): void {
    this.time.after(Math.max(seconds, 1e-6), action);
  }
}
