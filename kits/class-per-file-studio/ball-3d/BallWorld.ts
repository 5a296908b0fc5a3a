import type { Shape } from './shapes.ts';
import { cross, dot, length, minus, plus, times, type Vec3, vec } from './vectors.ts';

const GRAVITY = vec(0, 0, -9.81);
/** Surface of bodies that define none. */
const COMMON: Surface = { friction: 0.3, restitution: 0.3 };
/** Speed in units per second below which the ball doesn't bounce. */
const SLOWEST_BOUNCE = 0.5;
/** Largest gap at which the ball hits a body, and smallest gap at which the contact has ended. */
const NEAR = 1e-4;
const APART = 0.02;
/** Largest number of hits in one step, because a ball can be caught between two objects. */
const MOST_HITS = 8;
/** After this many steps of the search in `follow`, the ball counts as touching the shape. */
const MOST_LOOKS = 16;

/** How a ball bounces off a body. */
interface Surface {
  friction: number;
  restitution: number;
}

export interface Contact {
  /** Relative to the centre of the body. */
  point: Vec3;
  /** Speed of the ball towards the body. */
  speed: number;
}

/** An object that the ball can hit. It moves only when `position` is set. */
export interface Body {
  shapes: readonly Shape[];
  position: Vec3;
  surface?: Surface;
  /** The ball flies through this body, which only calls `touched`. */
  reports?: boolean;
  /** Called once for each contact, before the ball bounces. It can change the ball. */
  touched?(contact: Contact): void;
}

interface BallOptions {
  position: Vec3;
  radius: number;
  mass: number;
  /** Share of its speed that the ball loses in a second. It loses twice that share of its spin. */
  damping: number;
}

/** Position, speeds and mass can be set at any time. A ball with mass 0 doesn't move by itself. */
export interface Ball3D extends BallOptions {
  velocity: Vec3;
  /** Spin about each axis, in radians per second. */
  angularVelocity: Vec3;
}

/** A future hit. `out` points from the body to the ball. */
interface Hit {
  body: Body;
  time: number;
  out: Vec3;
  /** Distance between ball and body. Below zero if the two overlap. */
  gap: number;
}

/** Simulates one ball among bodies that don't move by themselves. Even a very fast ball never passes through a body. */
export class BallWorld {
  readonly ball: Ball3D;
  private readonly bodies: Body[] = [];
  private readonly touching = new Set<Body>();

  constructor(ball: BallOptions) {
    this.ball = { ...ball, velocity: vec(), angularVelocity: vec() };
  }

  add(body: Body): Body {
    this.bodies.push(body);
    this.lieOn(body);
    return body;
  }

  /** Removes all bodies. */
  clear(): void {
    this.bodies.length = 0;
    this.touching.clear();
  }

  /** Kicks the ball through its centre, so it gets no spin. */
  addImpulse(impulse: Vec3): void {
    const { ball } = this;
    if (ball.mass > 0) ball.velocity = plus(ball.velocity, times(impulse, 1 / ball.mass));
  }

  /** Puts the ball somewhere else, at rest. */
  putBall(position: Vec3): void {
    Object.assign(this.ball, { position, velocity: vec(), angularVelocity: vec() });
    this.touching.clear();
    for (const body of this.bodies) this.lieOn(body);
  }

  step(seconds: number): void {
    const { ball } = this;
    const { damping } = ball;
    ball.velocity = times(plus(ball.velocity, times(GRAVITY, seconds)), (1 - damping) ** seconds);
    ball.angularVelocity = times(ball.angularVelocity, (1 - 2 * damping) ** seconds);
    let left = seconds;
    let hits = 0;
    for (; hits < MOST_HITS && ball.mass > 0; hits++) {
      const hit = this.nextHit(left);
      const time = hit?.time ?? left;
      ball.position = plus(ball.position, times(ball.velocity, time));
      left -= time;
      if (!hit) break;
      this.meet(hit);
    }
    if (hits === MOST_HITS) this.giveWay();
    if (ball.mass > 0) this.part();
    else Object.assign(ball, { velocity: vec(), angularVelocity: vec() });
  }

  private nextHit(left: number): Hit | undefined {
    let next: Hit | undefined;
    for (const body of this.bodies) {
      if (body.reports && this.touching.has(body)) continue;
      const start = minus(this.ball.position, body.position);
      for (const shape of body.shapes) {
        const hit = this.follow(body, shape, start, next?.time ?? left);
        if (hit && (!next || hit.time < next.time)) next = hit;
      }
    }
    return next;
  }

  /**
   * Finds when the ball hits a shape if it keeps its velocity. Shapes are convex, so the whole shape lies behind the
   * plane through its nearest point: the ball can safely move as far as that plane. `start` is the ball's position
   * relative to the body's centre.
   */
  private follow(body: Body, shape: Shape, start: Vec3, left: number): Hit | undefined {
    const { velocity, radius } = this.ball;
    let time = 0;
    for (let looks = 1; ; looks++) {
      const { distance, out } = shape(time === 0 ? start : plus(start, times(velocity, time)));
      const gap = distance - radius;
      const closing = -dot(velocity, out);
      if (gap < -NEAR && time === 0) return { body, time, out, gap };
      if (closing <= 0) return undefined;
      if (gap <= NEAR || looks === MOST_LOOKS) return { body, time, out, gap: 0 };
      time += gap / closing;
      if (time > left) return undefined;
    }
  }

  private meet({ body, out, gap }: Hit): void {
    const { ball, touching } = this;
    if (!touching.has(body)) {
      touching.add(body);
      const point = minus(minus(ball.position, times(out, ball.radius)), body.position);
      body.touched?.({ point, speed: Math.max(0, -dot(ball.velocity, out)) });
    }
    if (body.reports || ball.mass === 0) return;
    ball.position = minus(ball.position, times(out, gap));
    this.bounce(out, body.surface ?? COMMON);
  }

  /** Frees a ball that is caught between two bodies. It ends up outside the body that was added first. */
  private giveWay(): void {
    const { ball, bodies } = this;
    for (const { reports, shapes, position } of [...bodies].reverse())
      for (const shape of reports ? [] : shapes) {
        const { distance, out } = shape(minus(ball.position, position));
        if (distance < ball.radius) ball.position = plus(ball.position, times(out, ball.radius - distance));
      }
  }

  private bounce(out: Vec3, { friction, restitution }: Surface): void {
    const { ball } = this;
    const closing = -dot(ball.velocity, out);
    if (closing <= 0) return;
    const push = closing * (closing > SLOWEST_BOUNCE ? 1 + restitution : 1);
    // The ball's lowest point slides over the surface. Friction slows it until the ball rolls.
    const lowest = plus(ball.velocity, cross(ball.angularVelocity, times(out, -ball.radius)));
    const slide = plus(lowest, times(out, -dot(lowest, out)));
    const speed = length(slide);
    const rub = speed > 0 ? times(slide, -Math.min((2 / 7) * speed, friction * push) / speed) : vec();
    ball.velocity = plus(plus(ball.velocity, times(out, push)), rub);
    ball.angularVelocity = plus(ball.angularVelocity, times(cross(out, rub), -2.5 / ball.radius));
  }

  /** If a ball is placed on a body, their contact has already begun, so it isn't reported as a hit. */
  private lieOn(body: Body): void {
    if (!body.reports && this.isAt(body)) this.touching.add(body);
  }

  /** Ends the contacts with bodies that the ball no longer touches. */
  private part(): void {
    for (const body of this.touching) if (!this.isAt(body)) this.touching.delete(body);
  }

  private isAt({ shapes, position }: Body): boolean {
    const from = minus(this.ball.position, position);
    return shapes.some((shape) => shape(from).distance - this.ball.radius <= APART);
  }
}
