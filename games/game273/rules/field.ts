import { distance, type Point } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Body } from '../../../kits/event-sheet/physics/body.ts';
import { Physics } from '../../../kits/event-sheet/physics/world.ts';
import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Random } from '../../../platform/random.ts';

const GRAVITY = 50;
const FORCE = 2500;
const IMPULSE = 250;
/** A kick to one side also makes the ball spin, by up to this many degrees a second. */
const SPIN = 420;
/** Where the ball waits while the menu is visible. */
const WAITING = { x: 360, y: 1479 };
const START = { x: 418, y: 1058 };
/** Y of the floor on which the ball lies. */
export const FLOOR = 1167;

/** Size of the ball on an upright phone. In a wide window the ball is larger. */
const BALL = { width: 150, height: 151 };
/** A finger covers more than a point, so a touch up to this many pixels outside the ball also counts. */
const REACH = 25;
/** A touch also counts where the ball was in the last steps, because players aim at what they saw a moment ago. */
const SEEN_STEPS = 5;

/** The part of the field that the window shows. */
interface Seen {
  x: number;
  y: number;
  w: number;
}

/** Describes what the ball has hit. */
export interface Hit {
  /** The ball has landed on the floor. */
  floor: boolean;
  /** The ball has hit a wall beside the field. */
  side: boolean;
  /** Speed of the ball before the hit, in pixels a second. */
  speed: number;
}

const bar = (name: string, x: number, y: number, width: number, height: number, angle = 0) =>
  new Thing(name, x, y, { width, height, angle, originX: 0, originY: 0, visible: false });

/** The ball, and the invisible bars around the field. */
export class Field {
  readonly ball = new Thing('ball', WAITING.x, WAITING.y, { ...BALL, outline: { radius: 0.5 } });
  private readonly physics = new Physics(GRAVITY);
  private body: Body;
  /** The ball's size as a multiple of its size on an upright phone. */
  private size = 1;
  private floor: Thing | undefined;
  /** True from a kick until the ball begins to fall. */
  private rises = false;
  private bars: Body[] = [];
  /** Where the ball was in the last steps, but not before the last kick. */
  private trail: Point[] = [];

  constructor(private readonly random: Random) {
    this.body = this.newBody(false);
  }

  /** Y of the ball's centre while it lies on the floor. */
  get resting(): number {
    return FLOOR - (BALL.width / 2) * this.size;
  }

  /** The ball has the same weight at every size. */
  private newBody(enabled: boolean): Body {
    return this.physics.add(this.ball, { elasticity: 0.65, density: 1 / this.size ** 2, enabled });
  }

  /** Puts the bars around the visible part of the field, which is at least 720 × 1280, and sets the ball's size. */
  fitTo({ x, y, w }: Seen, size = 1): void {
    const { physics, ball } = this;
    if (size !== this.size) this.grow(size);
    for (const body of this.bars) physics.remove(body);
    const high = FLOOR - y + 44;
    this.floor = bar('floor', x - 98, FLOOR, w + 308, 44);
    const walls = [
      bar('walls', x - 7, y - 19, w + 173, 18),
      bar('walls', x + 11, y - 13, high, 18, 90),
      bar('walls', x + w + 19, y - 12, high, 18, 90),
    ];
    this.bars = [this.floor, ...walls].map((thing) => physics.add(thing, { immovable: true }));
    // If the window has become smaller, the ball must not stay outside.
    const half = ball.width / 2;
    ball.x = Math.min(x + w - half - 5, Math.max(x + half + 17, ball.x));
    ball.y = Math.max(y + half, ball.y);
  }

  private grow(size: number): void {
    const { physics, ball, body } = this;
    const { velocity } = body;
    const from = this.resting;
    this.size = size;
    ball.width = BALL.width * size;
    ball.height = BALL.height * size;
    // A ball that lies on the floor stays on it.
    ball.y += this.resting - from;
    physics.remove(body);
    this.body = this.newBody(body.enabled);
    this.body.velocity = velocity;
  }

  /** Drops the ball onto the floor. */
  start(): void {
    this.ball.place(START.x, START.y);
    this.body.enabled = true;
    this.body.setVelocity(0);
  }

  /** Whether a touch at this place counts for the ball. */
  reaches(touch: Point): boolean {
    const reach = this.ball.width / 2 + REACH;
    return [this.ball, ...this.trail].some((place) => distance(place, touch) <= reach);
  }

  /** Kicks the ball. Every kick sends it equally far, however fast it was falling. */
  kick(): void {
    const { body } = this;
    this.rises = true;
    this.trail = [];
    body.setVelocity(0);
    const push = this.up();
    body.applyForce(FORCE, this.up());
    body.applyImpulse(IMPULSE, push);
    body.setSpin((SPIN * (push - 270)) / 30);
  }

  /** Plays one step and returns what the ball has hit. A ball that is kicked on the floor doesn't count as landed. */
  step(seconds: number): Hit | undefined {
    const { ball, body, floor } = this;
    const { x, y } = ball;
    this.trail = [{ x, y }, ...this.trail.slice(0, SEEN_STEPS - 1)];
    const { speed } = body;
    this.physics.step(seconds);
    if (ball.y > y) this.rises = false;
    const down = !!floor && body.met.has(floor);
    if (body.met.size === 0 || (down && this.rises)) return undefined;
    return { floor: down, side: [...body.met].some(({ angle }) => angle !== 0), speed };
  }

  /** A random direction: up, or up to 30 degrees to either side. */
  private up(): number {
    return 240 + this.random() * 60;
  }
}
