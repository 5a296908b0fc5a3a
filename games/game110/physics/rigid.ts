import { BODY_TYPES, Body, Vec3 } from 'cannon-es';

/** An object that shows a body in the hall. It gets the position and the rotation of the body. */
export interface DisplayObject {
  position: { set(x: number, y: number, z: number): unknown };
  quaternion: { set(x: number, y: number, z: number, w: number): unknown };
}

/** A body of the physics. It hides the physics library from the rest of the game. */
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

  /** From now on, the physics moves the body. */
  setDynamic(): void {
    this.body.type = BODY_TYPES.DYNAMIC;
    this.body.updateMassProperties();
    this.body.wakeUp();
  }

  /** The body keeps its mass, but nothing can move it. */
  setStatic(): void {
    const { body } = this;
    body.type = BODY_TYPES.STATIC;
    body.invMass = 0;
    body.invInertia.setZero();
    body.invInertiaWorld.setZero();
  }

  /** Moves the body to another place. It gains no speed from this, and touches the bodies there at once. */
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

  /** Pushes the body at its middle. This has no effect on a static body. */
  push(x: number, y: number, z: number): void {
    if (this.isStatic) return;
    this.body.wakeUp();
    this.body.applyImpulse(new Vec3(x, y, z));
  }

  /** Sets the speed at which the body rolls ahead, in radians per second. */
  spinAbout(speed: number): void {
    this.body.angularVelocity.set(speed, 0, 0);
  }

  twist(x: number, y: number, z: number): void {
    if (this.isStatic) return;
    this.body.wakeUp();
    const gained = this.body.invInertiaWorld.vmult(new Vec3(x, y, z));
    this.body.angularVelocity.vadd(gained, this.body.angularVelocity);
  }

  /**
   * The direction of the body's own upward axis. `up` is 1 if the body is upright. `x` and `z` are how far it leans.
   */
  get upright(): { up: number; x: number; z: number } {
    const { x, y, z, w } = this.body.quaternion;
    return { up: 1 - 2 * (x * x + z * z), x: 2 * (x * y + w * z), z: 2 * (y * z - w * x) };
  }
}
