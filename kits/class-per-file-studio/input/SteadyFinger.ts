import type { Spot } from '../numbers.ts';

/** A finger rolls by a few pixels as it lifts, which would spoil a throw that was aimed with care. */
const LIFT_TIME = 80;
const LIFT_ROLL = 14;
/** As long as it takes to see that a throw would go in, and to let go. */
const REACTION = 250;

/** Follows a finger, and knows where it meant to let go. */
export class SteadyFinger {
  private path: (Spot & { time: number })[] = [];

  moveTo(at: Spot, time: number): void {
    // Of what is older than the reaction, only the last place counts.
    const recent = this.path.findIndex((spot) => spot.time > time - REACTION);
    this.path = recent < 0 ? this.path.slice(-1) : this.path.slice(Math.max(0, recent - 1));
    this.path.push({ ...at, time });
  }

  /**
   * Where a finger that had all but stopped was before it lifted: at the last place that `isGood`, or where it stood. A
   * finger that swipes lets go where it is.
   */
  lift(time: number, isGood: (at: Spot) => boolean = () => false): Spot | undefined {
    const last = this.path[this.path.length - 1];
    if (!last || isGood(last)) return last;
    const isNear = (spot: Spot) => Math.hypot(last.x - spot.x, last.y - spot.y) <= LIFT_ROLL;
    const stood = this.path.filter((spot) => spot.time <= time - LIFT_TIME).pop();
    if (!stood || !isNear(stood)) return last;
    return [...this.path].reverse().find((spot) => isNear(spot) && isGood(spot)) ?? stood;
  }
}
