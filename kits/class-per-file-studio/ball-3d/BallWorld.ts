import type { Shape } from './shapes.ts';
import { cross, dot, length, minus, plus, times, type Vec3, vec } from './vectors.ts';

const GRAVITY = vec(0, 0, -9.81);
/** Of what tells nothing of its own. */
const COMMON: Surface = { friction: 0.3, restitution: 0.3 };
/** A ball that comes down more slowly stays down. */
const SLOWEST_BOUNCE = 0.5;
/** So near counts as touching, and so far apart as parted again. */
const NEAR = 1e-4;
const APART = 0.02;
/** In one step: a ball can be caught between two things. */
const MOST_HITS = 8;
const MOST_LOOKS = 16;

/** How a ball bounces off it. */
interface Surface {
  friction: number;
  restitution: number;
}

export interface Contact {
  /** From the middle of the body, along the axes of the world. */
  point: Vec3;
  /** How fast the ball came towards it. */
  speed: number;
}

/** What the ball can meet. It stands where it is put: to move it, set its position. */
export interface Body {
  shapes: readonly Shape[];
  position: Vec3;
  surface?: Surface;
  /** The ball flies through it; it only tells. */
  reports?: boolean;
  /** Once for each contact, however long it lasts, before the ball bounces off: what it changes on the ball counts. */
  touched?(contact: Contact): void;
}

interface BallOptions {
  position: Vec3;
  radius: number;
  mass: number;
  /** The share of its speed that it loses in a second; of its spin it loses twice as much. */
  damping: number;
}

/** The ball's position, speeds and mass can be set at any time. Without mass it is held: it stays where it is put. */
export interface Ball3D extends BallOptions {
  velocity: Vec3;
  /** Its spin about each axis, in radians a second. */
  angularVelocity: Vec3;
}

/** A hit to come: when, off what, and which way that pushes. */
interface Hit {
  body: Body;
  time: number;
  out: Vec3;
  /** Below zero when something was put over the ball. */
  gap: number;
}

/** One ball among things that don't move by themselves. It is followed along its way: no speed takes it through anything. */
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

  /** Takes out all that the ball could meet. */
  clear(): void {
    this.bodies.length = 0;
    this.touching.clear();
  }

  /** A kick through the ball's middle: it gives no spin. */
  addImpulse(impulse: Vec3): void {
    const { ball } = this;
    if (ball.mass > 0) ball.velocity = plus(ball.velocity, times(impulse, 1 / ball.mass));
  }

  /** The ball lies somewhere else, at rest. */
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
   * When the ball, flying on as it does, meets a shape. The shape has no hollows, so it lies wholly behind the plane
   * through its nearest point: up to there the way is free. `start` is where the ball is, from the middle of the body.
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

  /** Caught between two things, the ball leaves the one that was there first. */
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
    // What slides over the surface is the ball's lowest point: it rubs until the ball rolls.
    const lowest = plus(ball.velocity, cross(ball.angularVelocity, times(out, -ball.radius)));
    const slide = plus(lowest, times(out, -dot(lowest, out)));
    const speed = length(slide);
    const rub = speed > 0 ? times(slide, -Math.min((2 / 7) * speed, friction * push) / speed) : vec();
    ball.velocity = plus(plus(ball.velocity, times(out, push)), rub);
    ball.angularVelocity = plus(ball.angularVelocity, times(cross(out, rub), -2.5 / ball.radius));
  }

  /** A ball that is laid on something hasn't hit it. */
  private lieOn(body: Body): void {
    if (!body.reports && this.isAt(body)) this.touching.add(body);
  }

  /** Forgets what the ball no longer touches. */
  private part(): void {
    for (const body of this.touching) if (!this.isAt(body)) this.touching.delete(body);
  }

  private isAt({ shapes, position }: Body): boolean {
    const from = minus(this.ball.position, position);
    return shapes.some((shape) => shape(from).distance - this.ball.radius <= APART);
  }
}
