import { Car, type CarStart, checkSpriteCollision, nearTo, radian } from './car.ts';
import { aCarUpgradeData, aStoredCarData, type Handling } from './cars.ts';
import { totalLevels } from './levels.ts';
import type { Race } from './race.ts';

const TARGET_REACH = 50;
const MARKER_REACH = 75;
const BOOST_REACH = 15;
/**
 * `STUCK`: a car that hasn't reached its marker after these seconds returns to the previous one. `PEACE`: seconds after
 * a push in which the car can't be pushed again.
 */
const STUCK = 3;
const PEACE = 0.2;
const AHEAD = 0;
const LEVEL = 1;
const BEHIND = 2;

/** A rival's handling. With each level it gets closer to the handling of a car with all upgrades. */
function rivalHandling(type: number, level: number): Handling {
  const from = aStoredCarData[type]!;
  const full = aCarUpgradeData[type]!;
  const share = 1 / (totalLevels - level);
  const at = (stat: keyof Handling, more = 0) => from[stat] + (full[stat] + more - from[stat]) * share;
  return {
    ...from,
    maxSpeed: at('maxSpeed', 0.1),
    accRate: at('accRate'),
    groundFriction: at('groundFriction'),
    steerRate: at('steerRate'),
  };
}

/** A rival. It steers from marker to marker, and changes its speed so that it stays near the player. */
export class EnemyCar extends Car {
  readonly carType = 'enemy';
  /** Factors for speed and grip: while the rival is well ahead of the player, near the player, and well behind. */
  readonly aElasticStrength: readonly [number, number, number];
  elasticMultiplier = 1;
  targAngle: number;
  prevSteer = 0;
  hitInc = 0;
  /** The marker that the car drives to, how far beside the marker it aims, and for how many seconds it has tried. */
  curDirId = 0;
  dirTargOffsetX = 0;
  dirTargOffsetY = 0;
  dirMarkerTimer = 0;
  raceComplete = false;
  /** Direction on the screen from the player's car to this one, in radians, when it was last drawn. */
  angleToUserCar = 0;
  /** Distances to all cars in the last step. */
  readonly oCarHyps: Record<number, number> = {};

  constructor(race: Race, start: CarStart) {
    super(race, rivalHandling(start.carTypeId, race.level), start);
    const { level } = race;
    const place = start.id / 20;
    this.aElasticStrength = [1.1 - 0.3 / (level + 1) - place, 1 - place - 0.007 * level, 1.1 - place + 0.014 * level];
    this.targAngle = start.rot;
    this.resetDirTargOffset();
  }

  resetDirTargOffset(): void {
    const aside = () => 50 * this.race.world.random() - 25;
    this.dirTargOffsetX = aside();
    this.dirTargOffsetY = aside();
  }

  update(delta = this.race.delta): void {
    const { race } = this;
    if (race.raceStartState < 2) return;
    this.makePeace(delta);
    const target = race.aDirMarkers[this.curDirId]!.pos;
    const aim = { x: target.x - this.dirTargOffsetX, y: target.y - this.dirTargOffsetY };
    this.chooseTarget(delta, this.away(aim), this.away(target));
    if (this.away(race.markerAt(this.curPosId)) < MARKER_REACH ** 2) this.passMarker();
    this.elasticMultiplier = this.aElasticStrength[this.standing];
    this.countLaps(
      () => this.lapDone(),
      () => undefined,
    );
    this.meetTriggers(BOOST_REACH);
    if (!this.raceComplete) this.steerFor(Math.atan2(this.trackY - aim.y, this.trackX - aim.x), delta);
    this.smoke(this.steer === this.prevSteer || this.isOnOil || this.isBoosting, delta, () => undefined);
    this.prevSteer = this.steer;
    this.turnBody(delta);
    this.targSpeed = this.stats.maxSpeed * this.maxSpeedMultiplier * this.elasticMultiplier;
    if (this.raceComplete) this.coast(delta);
    else this.drive(delta, this.elasticMultiplier);
    this.grip(delta, this.elasticMultiplier);
    this.hop(delta);
  }

  private makePeace(delta: number): void {
    if (this.canHit) return;
    this.hitInc += delta;
    if (this.hitInc <= PEACE) return;
    this.canHit = true;
    this.hitInc = 0;
  }

  /**
   * Chooses the next marker when the car has reached the current one, or the previous marker when that takes too long.
   */
  private chooseTarget(delta: number, toAim: number, toTarget: number): void {
    const { length } = this.race.aDirMarkers;
    if (this.race.raceStartState === 2 && !this.raceComplete) this.dirMarkerTimer += delta;
    if (this.dirMarkerTimer > STUCK) {
      this.curDirId = (this.curDirId + length - 1) % length;
      this.dirMarkerTimer = 0;
    }
    if (toAim < this.prevDirMarkerHyp && toTarget < TARGET_REACH ** 2) {
      this.curDirId = (this.curDirId + 1) % length;
      this.dirMarkerTimer = 0;
      this.resetDirTargOffset();
    }
    this.prevDirMarkerHyp = toAim;
  }

  private get standing(): 0 | 1 | 2 {
    const lead = this.curPosId - this.race.userCar.curPosId;
    return lead > 1 ? AHEAD : lead < -1 ? BEHIND : LEVEL;
  }

  private lapDone(): void {
    if (!this.hasFinished) return;
    this.raceComplete = true;
    this.spinOut();
  }

  /** Turns the shorter way round. `back` is the direction from the target to the car. */
  private steerFor(back: number, delta: number): void {
    this.targAngle = nearTo(back, this.angle);
    this.steer = (this.targAngle > this.angle ? -1 : 1) / this.stats.steerRate;
    this.angle += this.steer * delta;
    this.keepAngle();
  }

  /** Pushes a car that this one touches. The faster they have come together, the stronger the push. */
  meet(other: Car, frameTime: number): void {
    const { hasHit, hyp, a, b } = checkSpriteCollision(this, other);
    if (other !== this && hasHit && this.canHit && other.canHit) {
      const before = this.oCarHyps[other.id];
      const closing = before === undefined || !frameTime ? 0 : (before - hyp) / frameTime / 120;
      this.exchange(other, Math.atan2(b, a), Math.max(0.18, closing));
    }
    this.oCarHyps[other.id] = hyp;
  }

  private exchange(other: Car, direction: number, strength: number): void {
    const { race } = this;
    const [own, its] = other.carType === 'user' ? [1.25, 0.65] : [1, 1];
    race.thud(strength);
    race.world.addSmoke(other.trackX, other.trackY);
    this.hitCar(direction, own * strength);
    other.hitCar(direction - 180 * radian, its * strength);
  }

  override hitCar(direction: number, strength: number): void {
    super.hitCar(direction, strength);
    this.canHit = false;
    this.startHop(50);
  }
}
