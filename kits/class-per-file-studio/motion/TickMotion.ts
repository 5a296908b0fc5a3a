import type { Container } from 'pixi.js';
import { ticker } from '../globals.ts';

interface Pose {
  x: number;
  y: number;
  scale: number;
  /** In radians. */
  rotation: number;
}

/** An object that moves with the ticks is drawn between its last two places, so it moves smoothly on fast displays. */
export class TickMotion {
  private last: Pose;
  private now: Pose;
  /** The tick in which the object reached its current place. */
  private tick = 0;

  constructor(x: number, y: number, scale = 1, rotation = 0) {
    this.last = this.now = { x, y, scale, rotation };
  }

  /** Call it after the object has moved, at most once a tick. Without a call, the object stops. */
  moveTo(x: number, y: number, scale = 1, rotation = 0): void {
    this.last = this.now;
    this.now = { x, y, scale, rotation };
    this.tick = ticker().ticks;
  }

  /** Call it when the object is put somewhere else: no movement to the new place is drawn. */
  jumpTo(x: number, y: number, scale = 1): void {
    this.last = this.now = { x, y, scale, rotation: 0 };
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

/** The shorter way round: from 350 to 10 degrees, an object turns by 20 degrees. */
const shortWay = (turn: number) => turn - 2 * Math.PI * Math.round(turn / (2 * Math.PI));
