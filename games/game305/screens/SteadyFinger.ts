import type { Spot } from '../rules/throw.ts';

/** A finger rolls by a few pixels as it lifts, which would spoil a throw that was aimed with care. */
const LIFT_TIME = 80;
const LIFT_ROLL = 14;

/** Follows a finger, and knows where it meant to let go. */
export class SteadyFinger {
  private path: (Spot & { time: number })[] = [];

  moveTo(at: Spot, time: number): void {
    // Of what is older than the lift, only the last place counts.
    const recent = this.path.findIndex((spot) => spot.time > time - LIFT_TIME);
    this.path = recent < 0 ? this.path.slice(-1) : this.path.slice(Math.max(0, recent - 1));
    this.path.push({ ...at, time });
  }

  /** Where it was before it began to lift, if it stood still by then; a finger that swipes lets go where it is. */
  lift(time: number): Spot | undefined {
    const last = this.path[this.path.length - 1];
    const before = this.path.filter((spot) => spot.time <= time - LIFT_TIME).pop();
    if (!last || !before) return last;
    return Math.hypot(last.x - before.x, last.y - before.y) <= LIFT_ROLL ? before : last;
  }
}
