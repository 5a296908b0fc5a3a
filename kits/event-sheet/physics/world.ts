import { Circle, type Contact, Polygon, RevoluteJoint, Settings, type Shape, Vec2, World } from 'planck';
import { type Point, radians } from '../geometry/angles.ts';
import { convexParts } from '../geometry/convex.ts';
import { type Outline, shapeOf } from '../geometry/outline.ts';
import type { Behaviour, Thing } from '../scene/thing.ts';
import { Body, type BodyOptions, METRE } from './body.ts';

const VELOCITY_ROUNDS = 8;
const POSITION_ROUNDS = 3;

/** Limits for the angle between two joined bodies, in degrees. 0 is their angle when they are joined. */
interface HingeOptions {
  from?: number;
  to?: number;
}

/** A joint at which two bodies turn about a common point. */
interface Hinge {
  /** Turns the second body at `speed` degrees a second, if `strength` is enough. Strength 0 switches the motor off. */
  drive(speed: number, strength: number): void;
  remove(): void;
}

/**
 * Rigid bodies that move a screen's objects: `screen.does(new Physics())` moves them before the rules. Forces, impulses
 * and gravity are based on metres, and a metre is 50 pixels. When an object is removed, its body is removed, too.
 */
export class Physics implements Behaviour {
  private readonly world: World;
  private bodies: Body[] = [];
  /** Pairs of object names, such as `ball|floor`, that don't collide. Each pair is stored in both orders. */
  private readonly apart = new Set<string>();

  /** Use gravity 0 for a table that is seen from above. */
  constructor(public gravity = 10) {
    this.world = new World();
    this.world.on('begin-contact', (contact) => this.begin(contact));
    this.world.on('pre-solve', (contact) => {
      if (this.passes(...bodiesOf(contact))) contact.setEnabled(false);
    });
  }

  /** Gives an object a body with the shape of its outline, or of its rectangle if it has none. */
  add(thing: Thing, options: BodyOptions = {}): Body {
    const body = new Body(this.world, thing, shapes(thing, options.shape ?? thing.outline), options);
    this.bodies.push(body);
    return body;
  }

  remove(body: Body): void {
    this.bodies = this.bodies.filter((other) => other !== body);
    body.remove();
  }

  /** Sets whether objects with these two names collide. By default all objects do. */
  collide(name: string, other: string, on: boolean): void {
    for (const pair of [`${name}|${other}`, `${other}|${name}`]) {
      if (on) this.apart.delete(pair);
      else this.apart.add(pair);
    }
  }

  /** Joins two bodies at a point of the screen. They don't collide with each other. */
  hinge(first: Body, second: Body, at: Point, { from, to }: HingeOptions = {}): Hinge {
    // Rules may have moved the objects in this step, so the bodies must follow first.
    first.toWorld();
    second.toWorld();
    const limits = { enableLimit: true, lowerAngle: radians(from ?? 0), upperAngle: radians(to ?? 0) };
    const anchor = new Vec2(at.x / METRE, at.y / METRE);
    const joint = new RevoluteJoint(
      from === undefined && to === undefined ? {} : limits,
      first.body,
      second.body,
      anchor,
    );
    this.world.createJoint(joint);
    return {
      drive(speed, strength) {
        joint.setMotorSpeed(radians(speed));
        joint.setMaxMotorTorque(strength);
        joint.enableMotor(strength > 0);
      },
      // If one of the bodies was removed, the joint was removed with it.
      remove: () => [first, second].every((body) => this.bodies.includes(body)) && this.world.destroyJoint(joint),
    };
  }

  step(seconds: number): void {
    for (const body of this.bodies) if (body.thing.removed) this.remove(body);
    for (const body of this.bodies) body.toWorld();
    if (seconds > 0) {
      this.world.setGravity(new Vec2(0, this.gravity));
      // An object that falls for only three steps must not bounce, otherwise it would tremble on the ground forever. On
      // a table nothing falls, so slow objects bounce there, too.
      Settings.velocityThreshold = this.gravity === 0 ? 0.1 : Math.max(1, this.gravity / 20);
      this.world.step(seconds, VELOCITY_ROUNDS, POSITION_ROUNDS);
    }
    for (const body of this.bodies) body.fromWorld();
  }

  private begin(contact: Contact): void {
    const [a, b] = bodiesOf(contact);
    if (this.passes(a, b)) return;
    a.met.add(b.thing);
    b.met.add(a.thing);
  }

  private passes(a: Body, b: Body): boolean {
    return !a.collides || !b.collides || this.apart.has(`${a.thing.name}|${b.thing.name}`);
  }
}

const bodiesOf = (contact: Contact) =>
  [contact.getFixtureA(), contact.getFixtureB()].map((fixture) => fixture.getBody().getUserData()) as [Body, Body];

function shapes({ width, height, originX, originY, mirrored, flipped }: Thing, outline?: Outline): Shape[] {
  const shape = shapeOf({ x: 0, y: 0, angle: 0, width, height, originX, originY, mirrored, flipped, outline });
  const place = ({ x, y }: Point) => new Vec2(x / METRE, y / METRE);
  if ('radius' in shape) return [new Circle(place(shape.centre), shape.radius / METRE)];
  return convexParts(shape.corners).map((corners) => new Polygon(corners.map(place)));
}
