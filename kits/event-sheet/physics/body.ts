import { type Shape, Vec2, type World } from 'planck';
import { angleOf, cosine, type Point, radians, sine } from '../geometry/angles.ts';
import type { Outline } from '../geometry/outline.ts';
import type { Thing } from '../scene/thing.ts';

/** Pixels in a metre. */
export const METRE = 50;

export interface BodyOptions {
  /** Default: the object's own outline. */
  shape?: Outline;
  immovable?: boolean;
  /** Whether it may turn (default true). */
  turns?: boolean;
  density?: number;
  /** Mass of the whole body. It replaces `density`. */
  mass?: number;
  friction?: number;
  elasticity?: number;
  linearDamping?: number;
  angularDamping?: number;
  /** Factor for the gravity of the world (default 1). */
  gravity?: number;
  /** For fast bodies, which could otherwise fly through others within one step. */
  fast?: boolean;
  enabled?: boolean;
}

/** A rigid body and the object that it moves. If rules move the object, the body follows the object. */
export class Body {
  /** Objects that the body has begun to touch in the last step. */
  readonly met = new Set<Thing>();
  readonly body;
  private solid = true;
  private readonly last = { x: Number.NaN, y: 0, angle: 0 };

  constructor(
    private readonly world: World,
    readonly thing: Thing,
    shapes: readonly Shape[],
    options: BodyOptions,
  ) {
    const { density = 1, friction = 0.5, elasticity = 0.2, linearDamping = 0, angularDamping = 0.01 } = options;
    this.body = world.createBody({
      type: options.immovable ? 'static' : 'dynamic',
      fixedRotation: options.turns === false,
      linearDamping,
      angularDamping,
      gravityScale: options.gravity ?? 1,
      bullet: options.fast ?? false,
      active: options.enabled ?? true,
      userData: this,
    });
    for (const shape of shapes) this.body.createFixture({ shape, density, friction, restitution: elasticity });
    if (options.mass !== undefined && this.mass > 0) this.weigh(density * (options.mass / this.mass));
  }

  get enabled(): boolean {
    return this.body.isActive();
  }

  set enabled(enabled: boolean) {
    this.body.setActive(enabled);
  }

  /** If false, the body still moves, but passes through all others. */
  get collides(): boolean {
    return this.solid;
  }

  set collides(solid: boolean) {
    this.solid = solid;
    this.body.setAwake(true);
  }

  get mass(): number {
    return this.body.getMass();
  }

  /** In pixels a second. */
  get speed(): number {
    return this.body.getLinearVelocity().length() * METRE;
  }

  /** In degrees. */
  get direction(): number {
    const { x, y } = this.body.getLinearVelocity();
    return angleOf(x, y);
  }

  /** Pixels a second to the right and down. */
  get velocity(): Point {
    const { x, y } = this.body.getLinearVelocity();
    return { x: x * METRE, y: y * METRE };
  }

  set velocity({ x, y }: Point) {
    this.body.setLinearVelocity(new Vec2(x / METRE, y / METRE));
  }

  setVelocity(speed: number, degrees = 0): void {
    this.body.setLinearVelocity(along(degrees, speed / METRE));
  }

  /** Changes only contacts that begin later. */
  set elasticity(elasticity: number) {
    for (let fixture = this.body.getFixtureList(); fixture; fixture = fixture.getNext())
      fixture.setRestitution(elasticity);
  }

  /** Degrees a second, clockwise. */
  get spin(): number {
    return toDegrees(this.body.getAngularVelocity());
  }

  setSpin(spin: number): void {
    this.body.setAngularVelocity(radians(spin));
  }

  /** Whether the body hasn't moved for half a second. */
  get sleeps(): boolean {
    return !this.body.isAwake();
  }

  set gravity(times: number) {
    this.body.setGravityScale(times);
    this.body.setAwake(true);
  }

  /** Pushes the body at its centre for one step. */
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
      thing.angle = toDegrees(this.body.getAngle());
    }
    last.x = thing.x;
    last.y = thing.y;
    last.angle = thing.angle;
  }

  private weigh(density: number): void {
    for (let fixture = this.body.getFixtureList(); fixture; fixture = fixture.getNext()) fixture.setDensity(density);
    this.body.resetMassData();
  }
}

const along = (degrees: number, length: number) => new Vec2(cosine(degrees) * length, sine(degrees) * length);
const toDegrees = (radians: number) => (radians * 180) / Math.PI;
