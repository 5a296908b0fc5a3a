import type { Container } from 'pixi.js';

interface Pose {
  x: number;
  y: number;
  scale: number;
  /** In radians. */
  rotation: number;
}

/** Draws a thing that moves with the ticks smoothly on faster displays, on its way between the last two. */
export class TickMotion {
  private last: Pose;
  private now: Pose;

  constructor(x: number, y: number, scale = 1, rotation = 0) {
    this.last = this.now = { x, y, scale, rotation };
  }

  /** Once a tick, after the thing has moved. */
  moveTo(x: number, y: number, scale = 1, rotation = 0): void {
    this.last = this.now;
    this.now = { x, y, scale, rotation };
  }

  /** The thing is somewhere else without having moved there. */
  jumpTo(x: number, y: number, scale = 1, rotation = 0): void {
    this.last = this.now = { x, y, scale, rotation };
  }

  place(object: Container, between: number): void {
    const part = (from: number, to: number) => from + (to - from) * between;
    const { last, now } = this;
    object.position.set(part(last.x, now.x), part(last.y, now.y));
    object.scale.set(part(last.scale, now.scale));
    object.rotation = last.rotation + shortWay(now.rotation - last.rotation) * between;
  }
}

/** A heading of 350 degrees is near one of 10: nothing turns right round to get there. */
const shortWay = (turn: number) => turn - 2 * Math.PI * Math.round(turn / (2 * Math.PI));
