import type { Container } from 'pixi.js';
import { ticker } from '../globals.ts';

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
  /** In which it came to its place. */
  private tick = 0;

  constructor(x: number, y: number, scale = 1, rotation = 0) {
    this.last = this.now = { x, y, scale, rotation };
  }

  /** After the thing has moved, at most once a tick. One that has not moved in the last tick stands. */
  moveTo(x: number, y: number, scale = 1, rotation = 0): void {
    this.last = this.now;
    this.now = { x, y, scale, rotation };
    this.tick = ticker().ticks;
  }

  /** The thing is somewhere else without having moved there. */
  jumpTo(x: number, y: number, scale = 1, rotation = 0): void {
    this.last = this.now = { x, y, scale, rotation };
  }

  place(object: Container, between: number): void {
    const way = this.tick === ticker().ticks ? between : 1;
    const part = (from: number, to: number) => from + (to - from) * way;
    const { last, now } = this;
    object.position.set(part(last.x, now.x), part(last.y, now.y));
    object.scale.set(part(last.scale, now.scale));
    object.rotation = last.rotation + shortWay(now.rotation - last.rotation) * way;
  }
}

/** A heading of 350 degrees is near one of 10: nothing turns right round to get there. */
const shortWay = (turn: number) => turn - 2 * Math.PI * Math.round(turn / (2 * Math.PI));
