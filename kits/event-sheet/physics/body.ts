import { type Shape, Vec2, type World } from 'planck';
import { angleOf, cosine, radians, sine } from '../geometry/angles.ts';
import type { Thing } from '../scene/thing.ts';

/** Pixels. */
export const METRE = 50;

export interface BodyOptions {
  immovable?: boolean;
  /** Whether it may turn (default true). */
  turns?: boolean;
  density?: number;
  friction?: number;
  elasticity?: number;
  linearDamping?: number;
  angularDamping?: number;
  enabled?: boolean;
}

/** A rigid body and the object that it carries. Rules may move the object: the body follows. */
export class Body {
  /** What it has begun to touch in the last step. */
  readonly met = new Set<Thing>();
  private readonly body;
  private readonly last = { x: Number.NaN, y: 0, angle: 0 };

  constructor(
    private readonly world: World,
    readonly thing: Thing,
    shape: Shape,
    options: BodyOptions,
  ) {
    const { density = 1, friction = 0.5, elasticity = 0.2, linearDamping = 0, angularDamping = 0.01 } = options;
    this.body = world.createBody({
      type: options.immovable ? 'static' : 'dynamic',
      fixedRotation: options.turns === false,
      linearDamping,
      angularDamping,
      active: options.enabled ?? true,
      userData: this,
    });
    this.body.createFixture({ shape, density, friction, restitution: elasticity });
  }

  get enabled(): boolean {
    return this.body.isActive();
  }

  set enabled(enabled: boolean) {
    this.body.setActive(enabled);
  }

  /** Pixels a second. */
  get speed(): number {
    return this.body.getLinearVelocity().length() * METRE;
  }

  /** Degrees. */
  get direction(): number {
    const { x, y } = this.body.getLinearVelocity();
    return angleOf(x, y);
  }

  setVelocity(speed: number, degrees = 0): void {
    this.body.setLinearVelocity(along(degrees, speed / METRE));
  }

  /** Degrees a second, clockwise. */
  setSpin(spin: number): void {
    this.body.setAngularVelocity(radians(spin));
  }

  /** Pushes its centre for the length of one step. */
  applyForce(force: number, degrees: number): void {
    this.body.applyForceToCenter(along(degrees, force), true);
  }

  applyImpulse(impulse: number, degrees: number): void {
    this.body.applyLinearImpulse(along(degrees, impulse), this.body.getWorldCenter(), true);
  }

  remove(): void {
    this.world.destroyBody(this.body);
  }

  toWorld(): void {
    this.met.clear();
    const { thing, last } = this;
    if (thing.x === last.x && thing.y === last.y && thing.angle === last.angle) return;
    this.body.setTransform(new Vec2(thing.x / METRE, thing.y / METRE), radians(thing.angle));
    this.body.setAwake(true);
  }

  fromWorld(): void {
    const { thing, last } = this;
    if (this.body.isDynamic() && this.enabled) {
      const { x, y } = this.body.getPosition();
      thing.x = x * METRE;
      thing.y = y * METRE;
      thing.angle = (this.body.getAngle() * 180) / Math.PI;
    }
    last.x = thing.x;
    last.y = thing.y;
    last.angle = thing.angle;
  }
}

const along = (degrees: number, length: number) => new Vec2(cosine(degrees) * length, sine(degrees) * length);
