import { Box, Circle, type Contact, Polygon, Settings, type Shape, Vec2, World } from 'planck';
import { shapeOf } from '../geometry/outline.ts';
import type { Thing } from '../scene/thing.ts';
import { Body, type BodyOptions, METRE } from './body.ts';

const VELOCITY_ROUNDS = 8;
const POSITION_ROUNDS = 3;

/** Rigid bodies that carry a screen's objects. Forces, impulses and gravity are in units of metres of 50 pixels. */
export class Physics {
  private readonly world: World;
  private readonly bodies: Body[] = [];

  constructor(gravity = 10) {
    this.world = new World();
    this.gravity = gravity;
    this.world.on('begin-contact', (contact) => this.begin(contact));
  }

  set gravity(gravity: number) {
    this.world.setGravity(new Vec2(0, gravity));
    // What falls for three steps or less must not bounce: it would tremble on the ground for ever.
    Settings.velocityThreshold = Math.max(1, gravity / 20);
  }

  /** Gives an object a body of its outline, or of its rectangle. */
  add(thing: Thing, options: BodyOptions = {}): Body {
    const body = new Body(this.world, thing, shape(thing), options);
    this.bodies.push(body);
    return body;
  }

  remove(body: Body): void {
    this.bodies.splice(this.bodies.indexOf(body), 1);
    body.remove();
  }

  step(seconds: number): void {
    for (const body of this.bodies) body.toWorld();
    if (seconds > 0) this.world.step(seconds, VELOCITY_ROUNDS, POSITION_ROUNDS);
    for (const body of this.bodies) body.fromWorld();
  }

  private begin(contact: Contact): void {
    const a = contact.getFixtureA().getBody().getUserData() as Body;
    const b = contact.getFixtureB().getBody().getUserData() as Body;
    a.met.add(b.thing);
    b.met.add(a.thing);
  }
}

function shape(thing: Thing): Shape {
  const outline = shapeOf({ ...thing, x: 0, y: 0, angle: 0 });
  if ('radius' in outline)
    return new Circle(new Vec2(outline.centre.x / METRE, outline.centre.y / METRE), outline.radius / METRE);
  if (thing.outline) return new Polygon(outline.corners.map(({ x, y }) => new Vec2(x / METRE, y / METRE)));
  const { width, height, originX, originY } = thing;
  const middle = new Vec2(((0.5 - originX) * width) / METRE, ((0.5 - originY) * height) / METRE);
  return new Box(Math.abs(width) / METRE / 2, Math.abs(height) / METRE / 2, middle, 0);
}
