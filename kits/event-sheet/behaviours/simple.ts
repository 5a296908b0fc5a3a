import type { Behaviour, Thing } from '../scene/thing.ts';

/** Turns at a constant speed, in degrees a second. */
export class Rotate implements Behaviour {
  constructor(
    private readonly thing: Thing,
    public speed: number,
  ) {}

  step(seconds: number): void {
    this.thing.angle += this.speed * seconds;
  }
}

/** Shows and hides by turns for some seconds; it ends shown. */
export class Flash implements Behaviour {
  private left = 0;
  private time = 0;

  constructor(
    private readonly thing: Thing,
    private readonly on = 0.1,
    private readonly off = 0.1,
  ) {}

  start(seconds: number): void {
    this.left = seconds;
    this.time = 0;
  }

  step(seconds: number): void {
    if (this.left <= 0) return;
    this.left -= seconds;
    this.time += seconds;
    this.thing.visible = this.left <= 0 || this.time % (this.on + this.off) >= this.off;
  }
}

/** Stays where it is seen from another object, wherever that goes. */
export class Pin implements Behaviour {
  private readonly x: number;
  private readonly y: number;

  constructor(
    private readonly thing: Thing,
    private readonly to: Thing,
  ) {
    this.x = thing.x - to.x;
    this.y = thing.y - to.y;
  }

  follow(): void {
    this.thing.x = this.to.x + this.x;
    this.thing.y = this.to.y + this.y;
  }
}
