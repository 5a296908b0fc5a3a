import { BODY_TYPES, Body, Vec3 } from 'cannon-es';

/** What shows a body in the hall: it takes the body's place and turn. */
export interface DisplayObject {
  position: { set(x: number, y: number, z: number): unknown };
  quaternion: { set(x: number, y: number, z: number, w: number): unknown };
}

/** A body as the game handles it. Only the bridge and this class know the engine behind it. */
export class Rigid {
  readonly userData: { displayObject: DisplayObject | null };

  constructor(
    readonly body: Body,
    displayObject: DisplayObject | null,
  ) {
    this.userData = { displayObject };
  }

  get position(): Readonly<{ x: number; y: number; z: number }> {
    return this.body.position;
  }
  get turn(): Readonly<{ x: number; y: number; z: number; w: number }> {
    return this.body.quaternion;
  }
  get linearVelocity(): Readonly<{ x: number; y: number; z: number }> {
    return this.body.velocity;
  }
  get mass(): number {
    return this.body.mass;
  }
  get speed(): number {
    return this.body.velocity.length();
  }
  get spin(): number {
    return this.body.angularVelocity.length();
  }
  get isAsleep(): boolean {
    return this.body.sleepState === Body.SLEEPING;
  }

  get isStatic(): boolean {
    return this.body.type === BODY_TYPES.STATIC;
  }

  /** From now on the world moves it. */
  setDynamic(): void {
    this.body.type = BODY_TYPES.DYNAMIC;
    this.body.updateMassProperties();
    this.body.wakeUp();
  }

  /** Keeps its mass, but yields to nothing. */
  setStatic(): void {
    const { body } = this;
    body.type = BODY_TYPES.STATIC;
    body.invMass = 0;
    body.invInertia.setZero();
    body.invInertiaWorld.setZero();
  }

  /** Puts it elsewhere: it gains no speed by that, and touches at once what is there. */
  setPosition(x: number, y: number, z: number): void {
    const { body } = this;
    body.position.set(x, y, z);
    body.previousPosition.copy(body.position);
    body.interpolatedPosition.copy(body.position);
    body.updateAABB();
  }

  stand(): void {
    const { body } = this;
    body.quaternion.set(0, 0, 0, 1);
    body.previousQuaternion.copy(body.quaternion);
    body.interpolatedQuaternion.copy(body.quaternion);
    body.updateInertiaWorld(true);
    body.updateAABB();
  }

  rest(): void {
    this.body.velocity.setZero();
    this.body.angularVelocity.setZero();
    this.body.sleep();
  }

  wake(): void {
    this.body.wakeUp();
  }

  /** At its middle. A body that the world doesn't move stays where it is. */
  push(x: number, y: number, z: number): void {
    if (this.isStatic) return;
    this.body.wakeUp();
    this.body.applyImpulse(new Vec3(x, y, z));
  }

  /** Sets how fast it rolls ahead, in radians a second. */
  spinAbout(speed: number): void {
    this.body.angularVelocity.set(speed, 0, 0);
  }

  twist(x: number, y: number, z: number): void {
    if (this.isStatic) return;
    this.body.wakeUp();
    const gained = this.body.invInertiaWorld.vmult(new Vec3(x, y, z));
    this.body.angularVelocity.vadd(gained, this.body.angularVelocity);
  }

  /** Turned about the upright: how much of its own axis still points up, and how far it leans over x and z. */
  get upright(): { up: number; x: number; z: number } {
    const { x, y, z, w } = this.body.quaternion;
    return { up: 1 - 2 * (x * x + z * z), x: 2 * (x * y + w * z), z: 2 * (y * z - w * x) };
  }
}
