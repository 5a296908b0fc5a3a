import type { Spot } from '../numbers.ts';

/** A finger rolls by a few pixels as one decides to lift it, which would spoil a throw that was aimed with care. */
const LIFT_TIME = 160;
const LIFT_ROLL = 14;

/** Follows a finger, and knows where it meant to let go. */
export class SteadyFinger {
  private path: (Spot & { time: number })[] = [];

  moveTo(at: Spot, time: number): void {
    // Of what is older than that, only the last place counts.
    const recent = this.path.findIndex((spot) => spot.time > time - LIFT_TIME);
    this.path = recent < 0 ? this.path.slice(-1) : this.path.slice(Math.max(0, recent - 1));
    this.path.push({ ...at, time });
  }

  /** Where a finger that had all but stopped stood before it lifted. One that swipes lets go where it is. */
  lift(time: number): Spot | undefined {
    const last = this.path[this.path.length - 1];
    const stood = this.path.filter((spot) => spot.time <= time - LIFT_TIME).pop();
    return last && stood && Math.hypot(last.x - stood.x, last.y - stood.y) <= LIFT_ROLL ? stood : last;
  }
}
