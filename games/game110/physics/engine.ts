import { BODY_TYPES, Body, Box, GSSolver, Material, type Shape, Sphere, Vec3, World } from 'cannon-es';
import { Contacts } from './contacts.ts';
import { type DisplayObject, Rigid } from './rigid.ts';

interface Point {
  x: number;
  y: number;
  z: number;
}

/**
 * The material of a shape. When two shapes touch, their values for friction are multiplied, and those for bounce, too.
 */
export interface Stuff {
  density?: number;
  friction?: number;
  restitution?: number;
}

/** A material with default values for missing properties. A shape always keeps its first material. */
class Substance extends Material {
  readonly density: number;

  constructor({ density = 1, friction = 0.5, restitution = 0.5 }: Stuff) {
    super({ friction, restitution });
    this.density = density;
  }
}

interface Part extends Stuff {
  /** The position of a new body, or of the shape within the body to which it is added. */
  position?: Point;
  isStatic?: boolean;
  /** Adds the shape to this body instead of making one. */
  bodyIndex?: number;
}

const ORIGIN: Point = { x: 0, y: 0, z: 0 };
/** Seconds of a physics step. In this time a fast ball moves 7 centimetres, so it can't jump over a pin. */
const SHORTEST_STEP = 1 / 360;
const LONGEST_FRAME = 0.1;
/** A body that is slower than this speed for this many seconds falls asleep. */
const REST = { speed: 3, seconds: 0.3 };

/** The game uses the physics library through this class. It has one world, which is replaced after each ball. */
export class PhysicsEngine {
  static readonly SCALE = 1;
  static readonly USCALE = 1;
  static inited = false;
  static _world = new World();
  static _rigids: Rigid[] = [];
  static _meshs: (DisplayObject | null)[] = [];
  /** Called after each physics step. A new world starts without this function. */
  static afterStep: (() => void) | null = null;

  static init(): void {
    if (PhysicsEngine.inited) return;
    PhysicsEngine.inited = true;
    PhysicsEngine.initWorld();
  }

  static initWorld(): void {
    PhysicsEngine._rigids = [];
    PhysicsEngine._meshs = [];
    PhysicsEngine.afterStep = null;
    const solver = new GSSolver();
    solver.iterations = 10;
    const world = new World({ allowSleep: true, solver });
    world.narrowphase = new Contacts(world);
    // Finds near bodies by their bounding boxes. The bounding spheres of floors and walls are so large that they
    // contain everything.
    world.broadphase.useBoundingBoxes = true;
    world.defaultContactMaterial.contactEquationStiffness = 1e7;
    world.defaultContactMaterial.contactEquationRelaxation = 3;
    PhysicsEngine._world = world;
  }

  static gravity(g: number): void {
    PhysicsEngine._world.gravity.set(0, g, 0);
  }

  static addCube(
    displayObject: DisplayObject | null,
    width: number,
    height: number,
    depth: number,
    part: Part = {},
  ): Rigid {
    const { USCALE } = PhysicsEngine;
    const half = new Vec3((width / 2) * USCALE, (height / 2) * USCALE, (depth / 2) * USCALE);
    return PhysicsEngine.addShape(displayObject, new Box(half), part);
  }

  static addSphere(displayObject: DisplayObject | null, radius: number, part: Part = {}): Rigid {
    return PhysicsEngine.addShape(displayObject, new Sphere(radius * PhysicsEngine.USCALE), part);
  }

  /** Makes a new body from the shape, or adds the shape to an existing body. */
  static addShape(displayObject: DisplayObject | null, shape: Shape, part: Part = {}): Rigid {
    const { isStatic = true, bodyIndex = -1 } = part;
    const { x, y, z } = part.position ?? ORIGIN;
    const { USCALE } = PhysicsEngine;
    const position = new Vec3(x * USCALE, y * USCALE, z * USCALE);
    shape.material ??= new Substance(part);
    let rigid = PhysicsEngine._rigids[bodyIndex];
    if (rigid) rigid.body.addShape(shape, position);
    else {
      const type = isStatic ? BODY_TYPES.STATIC : BODY_TYPES.DYNAMIC;
      const body = new Body({ type, position, sleepSpeedLimit: REST.speed, sleepTimeLimit: REST.seconds });
      rigid = new Rigid(body, displayObject);
      body.addShape(shape);
      PhysicsEngine.addBody(rigid, displayObject);
    }
    rigid.body.mass += (shape.material as Substance).density * shape.volume();
    if (rigid.isStatic) rigid.setStatic();
    else rigid.body.updateMassProperties();
    return rigid;
  }

  /** Adds a body from an earlier world to this world. */
  static addBody(rigid: Rigid, displayObject: DisplayObject | null): void {
    PhysicsEngine._rigids.push(rigid);
    PhysicsEngine._meshs.push(displayObject);
    PhysicsEngine._world.addBody(rigid.body);
  }

  /**
   * Shows all bodies at their current positions, then moves them by the time of a frame, in steps that are short enough
   * for a fast ball.
   */
  static update(milliseconds = 0): void {
    for (const rigid of PhysicsEngine._rigids) PhysicsEngine.show(rigid);
    const seconds = Math.min(milliseconds / 1000, LONGEST_FRAME);
    if (seconds <= 0) return;
    const steps = Math.max(1, Math.round(seconds / SHORTEST_STEP));
    for (let i = 0; i < steps; i++) {
      PhysicsEngine._world.step(seconds / steps);
      PhysicsEngine.afterStep?.();
    }
  }

  static show({ userData: { displayObject }, position: at, turn }: Rigid): void {
    const { SCALE } = PhysicsEngine;
    displayObject?.position.set(at.x * SCALE, at.y * SCALE, at.z * SCALE);
    displayObject?.quaternion.set(turn.x, turn.y, turn.z, turn.w);
  }

  static getBodyMesh(rigid: Rigid): DisplayObject | null {
    return PhysicsEngine._meshs[PhysicsEngine._rigids.indexOf(rigid)] ?? null;
  }

  static get_rigids(): Rigid[] {
    return PhysicsEngine._rigids;
  }

  static clean(): void {
    const world = PhysicsEngine._world;
    for (const body of [...world.bodies]) world.removeBody(body);
    PhysicsEngine.initWorld();
  }
}
