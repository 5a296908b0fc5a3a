import { moveTowards, type Point } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Behaviour, Thing } from '../../../kits/event-sheet/scene/thing.ts';

/** Moves an object to a point, and calls `arrived` there. */
export class MoveTo implements Behaviour {
  target: Point | undefined;
  arrived: () => void = () => undefined;
  /** Pixels a second. */
  private speed = 0;

  constructor(private readonly thing: Thing) {}

  go(x: number, y: number, speed: number): void {
    this.target = { x, y };
    this.speed = speed;
  }

  stop(): void {
    this.target = undefined;
  }

  step(seconds: number): void {
    const { thing, target, speed } = this;
    if (!target) return;
    moveTowards(thing, target, speed * seconds);
    if (thing.x !== target.x || thing.y !== target.y) return;
    this.stop();
    this.arrived();
  }
}
