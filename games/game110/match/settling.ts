import { PhysicsEngine } from '../physics/engine.ts';
import { buildLane, guide, putBall, rackPins } from '../physics/lane.ts';
import type { Rigid } from '../physics/rigid.ts';
import { PIN } from '../scene/measures.ts';
import type { Node3D } from '../scene/nodes.ts';
import type { BowlingMode } from './bowling-mode.ts';

/** A pin moves if it spins or slides faster than this. A fallen pin can hit others while it is faster than `lying`. */
const MOVING = { spin: 1.3, speed: 20, lying: 40 };
/**
 * Largest distance of a pin's lowest point from the floor, as a share of the pin's height. `standing`: the pin stands
 * still. `up`: it hasn't fallen yet.
 */
const OFF_DECK = { standing: 0.05, up: 0.5 };
/** How far a pin's axis must point up for `standing` and `up`. 1 is upright, 0 is lying. */
const UPRIGHT = { standing: 0.94, up: 0.7 };
const RECHECK = 0.3;
/** A pin that is faster than `speed` has been hit. The sound has full volume at the speed `hardest`. */
const HIT = { speed: 25, hardest: 900, softest: 0.3 };

/**
 * The spin that tips a pin over for a sure strike, per unit of its mass. After `again` seconds, a pin that still stands
 * is tipped again.
 */
const TIP = { ahead: 200, about: 160, aside: 960, again: 0.7 };

interface Placed {
  node: Node3D;
  place: [x: number, y: number, z: number];
}

/** How far a pin's lowest point is from the floor, as a share of the pin's height. */
function offDeck({ position, upright }: Rigid, deck: number): number {
  const { up, x, z } = upright;
  const middle = (PIN.height / 2 - PIN.middle) * up;
  const half = (Math.abs(up) * PIN.height) / 2 + (Math.abs(x) + Math.abs(z)) * PIN.radius;
  return Math.abs(position.y + middle - half - deck) / PIN.height;
}

/** Sets up the physics for each ball, and finds out which pins stand after it. */
export class Settling {
  readonly ballMesh: Node3D;
  private readonly pinMeshes: Node3D[];
  private readonly initMeshesTransf: Placed[];
  private readonly playerdSoundPins: Rigid[] = [];

  constructor(private readonly match: BowlingMode) {
    const { scene } = match;
    this.ballMesh = scene.getTargetsMeshes3D('bowlingBall')[0]!;
    this.pinMeshes = Array.from({ length: 10 }, (_, i) => scene.getTargetsMeshes3D(`bowlingPin${i + 1}`)[0]!);
    this.initMeshesTransf = [this.ballMesh, ...this.pinMeshes].map((node) => ({
      node,
      place: node.position.toArray() as Placed['place'],
    }));
  }

  /** Starts a new physics world with the lane, the ball, and either a full rack or the pins that are left. */
  initPhysic(): void {
    const { match } = this;
    PhysicsEngine.init();
    PhysicsEngine.clean();
    this.playerdSoundPins.length = 0;
    match.launch.reset();
    buildLane();
    match.ballBody = putBall(this.ballMesh);
    match.pins = [];
    if (match.leftPins.length)
      for (const pin of match.leftPins) {
        PhysicsEngine.addBody(pin, pin.userData.displayObject);
        pin.rest();
      }
    else {
      for (const mesh of this.pinMeshes) mesh.visible = true;
      match.pins = rackPins(this.pinMeshes);
    }
    const { ballBody, watchedPins, helper3dMC, initBallBodyX, scene } = match;
    scene.useBall(match.curTurn);
    PhysicsEngine.afterStep = () => guide(ballBody, watchedPins);
    helper3dMC.visible = match.isHuman;
    helper3dMC.position.x = initBallBodyX;
  }

  restoreMeshes(): void {
    for (const { node, place } of this.initMeshesTransf) {
      node.position.set(...place);
      node.quaternion.identity();
      node.visible = true;
    }
  }

  /** Called when the ball has arrived. It calls itself again until the pins have come to rest. */
  checkThrowEnd(): void {
    const { match } = this;
    const { watchedPins: pins } = match;
    if (pins.some((pin) => !pin.isAsleep && this.mayChange(pin))) {
      match.checkThrowEndTimer = match.desk.tweens.after(RECHECK, () => this.checkThrowEnd());
      return;
    }
    const allAsleep = pins.every(({ isAsleep }) => isAsleep);
    const noneUp = !pins.some((pin) => this.isUp(pin));
    match.onThrowEnd(!allAsleep && noneUp, allAsleep && pins.every((pin) => this.isStanding(pin)));
  }

  checkForStrike(): void {
    if (!this.match.watchedPins.some((pin) => this.isUp(pin))) this.match.onThrowEnd(true);
  }

  /** Sorts the pins: sets the standing ones straight, and hides the fallen ones. */
  checkPins(): void {
    const { match } = this;
    const pins = [...match.watchedPins];
    match.leftPins = pins.filter((pin) => this.isStanding(pin));
    for (const pin of pins)
      if (match.leftPins.includes(pin)) {
        pin.stand();
        pin.rest();
      } else this.meshOf(pin).visible = false;
  }

  /** Plays the sounds of pins that are hit. For a sure strike, it also tips over the pins that the ball has passed. */
  update(): void {
    const { match } = this;
    for (const pin of match.watchedPins) {
      if (pin.speed <= HIT.speed || this.playerdSoundPins.includes(pin)) continue;
      this.playerdSoundPins.push(pin);
      this.clatter(pin.speed);
    }
    if (match.forceStrike) this.helpStrike();
  }

  /** The harder the hit, the louder the sound. */
  private clatter(speed: number): void {
    const { main } = this.match.desk;
    const volume = Math.min(1, HIT.softest + (1 - HIT.softest) * (speed / HIT.hardest));
    main.sounds.play(`pinHitX_${1 + Math.floor(main.random() * 5)}`, false, volume);
  }

  private helpStrike(): void {
    const { match } = this;
    const { forcedStrikePins, pins, ballBody, desk } = match;
    const { random } = desk.main;
    for (const pin of pins) {
      if (forcedStrikePins.includes(pin)) continue;
      const isUp = this.isUp(pin);
      // A moving pin may still fall or come to rest by itself, so it is checked again later.
      if (isUp && (pin.speed > HIT.speed || pin.position.z >= ballBody.position.z)) continue;
      forcedStrikePins.push(pin);
      if (isUp) desk.tweens.after(0.2 * random(), () => this.tip(pin));
    }
    if (forcedStrikePins.length >= pins.length) match.forceStrike = false;
  }

  /** Tips a pin over, and tries again later if the pin still stands. */
  private tip(pin: Rigid): void {
    const { forcedStrikePins, ballBody, desk } = this.match;
    if (!forcedStrikePins.includes(pin) || !this.isUp(pin)) return;
    const { random } = desk.main;
    const side = pin.position.x < ballBody.position.x ? 1 : -1;
    const { ahead, about, aside } = TIP;
    pin.twist(
      pin.mass * ahead * (1 + random()),
      pin.mass * about * random() * side,
      pin.mass * aside * random() * side,
    );
    desk.tweens.after(TIP.again, () => this.tip(pin));
  }

  /** Whether a pin can still fall or hit other pins. */
  private mayChange(pin: Rigid): boolean {
    // A leaning pin is rocking, and may stand up again.
    if (this.isUp(pin)) return !this.isStanding(pin) || pin.spin >= MOVING.spin || pin.speed >= MOVING.speed;
    return pin.position.y > 0 && pin.speed >= MOVING.lying;
  }

  private meshOf(pin: Rigid): Node3D {
    return pin.userData.displayObject as Node3D;
  }
  private isStanding(pin: Rigid): boolean {
    return this.isNear(pin, OFF_DECK.standing, UPRIGHT.standing);
  }
  private isUp(pin: Rigid): boolean {
    return this.isNear(pin, OFF_DECK.up, UPRIGHT.up);
  }
  private isNear(pin: Rigid, off: number, up: number): boolean {
    return this.meshOf(pin).visible && pin.upright.up > up && offDeck(pin, this.match.pinsTop) < off;
  }
}
