import { Tweens } from '../../../platform/tweens.ts';

/** What has a time of its own: waits and tweens that end with it. */
export class Timed {
  readonly time = new Tweens();

  /** Does something later, never before the next step, whatever the rules do meanwhile. */
  wait(seconds: number, action: () => void): void {
    this.time.after(Math.max(seconds, 1e-6), action);
  }
}
