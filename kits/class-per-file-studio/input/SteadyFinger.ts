import type { Spot } from '../numbers.ts';

/**
 * While a player lifts a finger, it rolls by a few pixels. That would spoil a careful aim, so movements of up to
 * `LIFT_ROLL` pixels in the last `LIFT_TIME` milliseconds are ignored.
 */
const LIFT_TIME = 160;
const LIFT_ROLL = 14;

/** Follows a finger, and finds the place where the player wanted to release it. */
export class SteadyFinger {
  private path: (Spot & { time: number })[] = [];

  moveTo(at: Spot, time: number): void {
    // Of the older places, only the last one is needed.
    const recent = this.path.findIndex((spot) => spot.time > time - LIFT_TIME);
    this.path = recent < 0 ? this.path.slice(-1) : this.path.slice(Math.max(0, recent - 1));
    this.path.push({ ...at, time });
  }

  /** The place where a finger rested before it was lifted. For a finger that was still moving, its last place. */
  lift(time: number): Spot | undefined {
    const last = this.path[this.path.length - 1];
    const stood = this.path.filter((spot) => spot.time <= time - LIFT_TIME).pop();
    return last && stood && Math.hypot(last.x - stood.x, last.y - stood.y) <= LIFT_ROLL ? stood : last;
  }
}
