import { cosine, sine } from '../geometry/angles.ts';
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

/** Seconds for which a blinking object is hidden, and then visible. */
const BLINK = 0.1;

/** Makes an object blink for some seconds. At the end it is visible. */
export class Flash implements Behaviour {
  private left = 0;
  private time = 0;
  private done: (() => void) | undefined;

  constructor(private readonly thing: Thing) {}

  get isFlashing(): boolean {
    return this.left > 0;
  }

  start(seconds: number, done?: () => void): void {
    this.left = seconds;
    this.time = 0;
    this.done = done;
  }

  /** Stops blinking at once, without calling `done`. */
  stop(): void {
    this.left = 0;
    this.thing.visible = true;
  }

  step(seconds: number): void {
    if (this.left <= 0) return;
    this.left -= seconds;
    this.time += seconds;
    this.thing.visible = !this.isFlashing || this.time % (2 * BLINK) >= BLINK;
    if (!this.isFlashing) this.done?.();
  }
}

/** Fixes an object to another one: it moves and turns with that object. */
export class Pin implements Behaviour {
  private readonly x: number;
  private readonly y: number;
  private readonly from: number;
  private turned = 0;

  constructor(
    private readonly thing: Thing,
    private readonly to: Thing,
    /** False for a shadow or a light, which keeps its direction when the other object turns. */
    private readonly turns = true,
  ) {
    this.x = thing.x - to.x;
    this.y = thing.y - to.y;
    this.from = to.angle;
  }

  follow(): void {
    const { thing, to, x, y } = this;
    const turned = this.turns ? to.angle - this.from : 0;
    const [c, s] = [cosine(turned), sine(turned)];
    thing.x = to.x + x * c - y * s;
    thing.y = to.y + x * s + y * c;
    // Add only the change, because the object may also turn by itself.
    thing.angle += turned - this.turned;
    this.turned = turned;
  }
}
