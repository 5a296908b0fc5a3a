import { pick } from '../../../platform/random.ts';
import { Car } from './car.ts';

const MARKER_REACH = 85;
const BOOST_REACH = 20;
const SKIDS = ['skid0', 'skid1', 'skid2'] as const;

/** The player's car. It turns at a fixed rate, and slides until its tyres grip. */
export class UserCar extends Car {
  readonly carType = 'user';
  /** Starts high, so that the first slide smokes at once. */
  override driftInc = 5;
  /** Phase of the mark that blinks below the car before the start. */
  startInc = 0;

  update(delta = this.race.delta): void {
    const { race } = this;
    if (race.raceStartState < 2) return;
    this.followMarkers();
    this.countLaps(
      () => this.lapDone(),
      () => race.world.raceBegun(),
    );
    this.meetTriggers(BOOST_REACH);
    if (race.raceStartState === 2) this.turn(delta);
    this.smoke(this.steer !== 0 || this.isOnOil || this.isBoosting, delta, () =>
      race.world.playSound(pick(race.world.random, SKIDS)),
    );
    this.turnBody(delta);
    const { maxSpeed, steerRate, steerDamper } = this.stats;
    this.targSpeed = maxSpeed * this.maxSpeedMultiplier * (1 - (steerRate / steerDamper) * Math.abs(this.steer));
    if (race.raceStartState === 2) this.drive(delta);
    else this.coast(delta);
    this.grip(delta);
    this.hop(delta);
    const isOff = [this.trackX, this.trackY].some((at) => at < 0 || at > 800);
    if (isOff && race.raceStartState === 2) race.world.leftTrack();
  }

  /** A marker counts as passed only while the car comes closer to it, not while the car slides away. */
  private followMarkers(): void {
    const { aDirMarkers } = this.race;
    const away = this.away(aDirMarkers[this.curPosId % aDirMarkers.length]!.pos);
    if (away < this.prevDirMarkerHyp && away < MARKER_REACH ** 2) this.passMarker();
    this.prevDirMarkerHyp = away;
  }

  private lapDone(): void {
    const { world } = this.race;
    world.playSound('beep1');
    if (!this.hasFinished) return;
    this.steer = 0;
    world.crossedFinishLine();
    this.spinOut(() => world.raceComplete());
  }

  private turn(delta: number): void {
    const { leftSteer, rightSteer } = this.race;
    this.steer = (leftSteer + rightSteer) / this.stats.steerRate;
    this.angle -= this.steer * delta;
    this.keepAngle();
  }

  override hitWall(speed = 0): void {
    this.race.thud(speed);
    super.hitWall(speed);
  }

  override hitBoost(): boolean {
    const begins = super.hitBoost();
    if (begins) this.race.world.playSound('boost');
    return begins;
  }

  override hitOil(): boolean {
    const begins = super.hitOil();
    if (begins) this.race.world.playSound('splash');
    return begins;
  }
}
