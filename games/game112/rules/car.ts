import { back, quad } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import type { Handling } from './cars.ts';
import type { Point } from './levels.ts';
import type { Body } from './physics.ts';
import type { Race } from './race.ts';

export const radian = Math.PI / 180;
/** A car has crossed the line when it is this near to the finish point, which lies beyond the line. */
const FINISH_REACH = 250;
const OIL_REACH = 27;
/** Tracks whose slippery patches are oil. On the other tracks they are water or ice. */
const OILY = [0, 4, 5];

export interface CarStart {
  id: number;
  carTypeId: number;
  carVariation: number;
  trackX: number;
  trackY: number;
  rot: number;
}

const squared = (x: number, y: number) => x * x + y * y;
/** The direction `angle`, given as a number that is at most half a turn away from `other`. */
export const nearTo = (angle: number, other: number) => {
  const apart = (angle - other) % (2 * Math.PI);
  return other + (apart > Math.PI ? apart - 2 * Math.PI : apart <= -Math.PI ? apart + 2 * Math.PI : apart);
};

interface Round {
  trackX: number;
  trackY: number;
  carHitRadius: number;
}

/** Returns whether two cars touch, their distance (`hyp`), and the way from the second car to the first (`a`, `b`). */
export function checkSpriteCollision(one: Round, other: Round) {
  const a = one.trackX - other.trackX;
  const b = one.trackY - other.trackY;
  return { hasHit: squared(a, b) < one.carHitRadius * other.carHitRadius, hyp: Math.hypot(a, b), a, b };
}

/** A car in a race. It moves where it slides, which isn't always where it points. */
export abstract class Car implements Body {
  abstract readonly carType: 'user' | 'enemy';
  readonly carTypeId: number;
  carVariation: number;
  /** The car's start number. The player has the last one. */
  id: number;
  /** The car's place in the race, 0 for the first. */
  positionNum: number;
  trackX: number;
  trackY: number;
  readonly p0: Point;
  readonly p1: Point;
  /** `angle`: direction in which the car steers. `rotation`: direction in which its body is drawn. */
  angle: number;
  rotation: number;
  speed = 0;
  targSpeed = 0;
  vx = 0;
  vy = 0;
  targVx = 0;
  targVy = 0;
  steer = 0;
  readonly radius = 10;
  readonly carHitRadius = 20;
  /** Shares of the speed that remain after a collision with a wall: along the wall (`f`), and away from it (`b`). */
  readonly f = 0.5;
  readonly b = 1;
  canHit = true;
  /**
   * Number of the next marker, a point on the road that the car must pass. The number continues to rise in each lap.
   * `dirMarkerTime`: when the car passed the last marker.
   */
  curPosId = 0;
  prevDirMarkerHyp = 0;
  dirMarkerTime = 0;
  /** Number of the current lap, 0 before the car first crosses the line. */
  lapNum = 0;
  canCrossFinishLine = false;
  startRace = true;
  driftInc = 0;
  firstDrift = true;
  groundFrictionMultiplier = 1;
  maxSpeedMultiplier = 1;
  bounceY = 0;
  bounceYInc = 0;
  isBouncing = false;
  /** Where the car was last drawn on the screen. */
  x = 0;
  y = 0;
  private boostTween: Tween | null = null;
  private oilTween: Tween | null = null;

  constructor(
    protected readonly race: Race,
    readonly stats: Handling,
    { id, carTypeId, carVariation, trackX, trackY, rot }: CarStart,
  ) {
    this.id = this.positionNum = id;
    this.carTypeId = carTypeId;
    this.carVariation = carVariation;
    this.trackX = trackX;
    this.trackY = trackY;
    this.angle = this.rotation = rot;
    this.p0 = this.p1 = { x: trackX, y: trackY };
  }

  abstract update(delta?: number): void;

  /** Squared distance to a spot. */
  protected away({ x, y }: Point): number {
    return squared(x - this.trackX, y - this.trackY);
  }

  protected passMarker(): void {
    this.curPosId++;
    this.dirMarkerTime = this.race.gameTime;
    this.race.checkPositions();
  }

  /** Counts laps. Crossing the line completes a lap only if the car has driven half a lap since the last time. */
  protected countLaps(lapDone: () => void, begun: () => void): void {
    const { aDirMarkers, oFinishLine } = this.race;
    const next = this.curPosId % aDirMarkers.length;
    if (next === Math.round(aDirMarkers.length / 2)) this.canCrossFinishLine = true;
    if (next > 1 || this.away(oFinishLine) >= FINISH_REACH ** 2) return;
    if (this.canCrossFinishLine) {
      this.lapNum++;
      this.canCrossFinishLine = false;
      lapDone();
    }
    if (this.startRace) {
      this.lapNum++;
      this.startRace = false;
      begun();
    }
  }

  protected get hasFinished(): boolean {
    return this.lapNum > this.race.laps;
  }

  protected meetTriggers(boostReach: number): void {
    for (const trigger of this.race.aTrackTriggers) {
      const away = this.away(trigger);
      if (trigger.id === 'boost' && away < boostReach ** 2) this.hitBoost();
      if (trigger.id === 'oil' && away < OIL_REACH ** 2) this.hitOil();
    }
  }

  /**
   * Keeps the steering angle within half a turn to each side, and changes the body's rotation by the same full turn.
   */
  protected keepAngle(): void {
    const turn = this.angle < -Math.PI ? 2 * Math.PI : this.angle > Math.PI ? -2 * Math.PI : 0;
    this.angle += turn;
    this.rotation += turn;
  }

  /** Blows smoke while the car slides: a puff every 0.05 seconds. */
  protected smoke(drifts: boolean, delta: number, began: () => void): void {
    if (!drifts) {
      this.driftInc = -0.2;
      this.firstDrift = true;
      return;
    }
    this.driftInc += delta;
    if (this.driftInc <= 0.05 || this.race.raceStartState === 3) return;
    if (this.firstDrift) began();
    this.firstDrift = false;
    this.driftInc = 0;
    this.race.world.addSmoke(this.trackX, this.trackY, this.puff);
  }

  private get puff(): string {
    if (this.isOnOil) return OILY.includes(this.race.trackNum) ? 'oilPuff' : 'icePuff';
    return this.isBoosting ? 'fire' : 'smoke';
  }

  protected get isOnOil(): boolean {
    return this.groundFrictionMultiplier < 1;
  }

  protected get isBoosting(): boolean {
    return this.maxSpeedMultiplier > 1;
  }

  /** Accelerates in the direction in which the car points. `pull` keeps rivals near the player. */
  protected drive(delta: number, pull = 1): void {
    this.speed += (this.targSpeed - this.speed) * this.stats.accRate * pull * delta;
    this.targVx = this.speed * Math.cos(this.angle);
    this.targVy = this.speed * Math.sin(this.angle);
  }

  protected coast(delta: number): void {
    this.targVx -= this.targVx * 4 * delta;
    this.targVy -= this.targVy * 4 * delta;
  }

  /** Turns the car's movement towards the direction of its wheels, as fast as the tyres grip. */
  protected grip(delta: number, pull = 1): void {
    const share = this.stats.groundFriction * this.groundFrictionMultiplier * pull * delta;
    this.vx += (this.targVx - this.vx) * share;
    this.vy += (this.targVy - this.vy) * share;
  }

  protected turnBody(delta: number): void {
    this.rotation += (this.angle - this.rotation) * this.stats.steerReaction * delta;
  }

  protected hop(delta: number): void {
    if (!this.isBouncing) return;
    this.bounceYInc -= 1000 * delta;
    this.bounceY += this.bounceYInc * delta;
    if (this.bounceY > 0) return;
    this.bounceY = 0;
    this.bounceYInc *= -0.75;
    this.isBouncing = this.bounceYInc > 10;
  }

  protected startHop(spread: number): void {
    if (this.isBouncing) return;
    this.bounceYInc = 100 + spread * this.race.world.random();
    this.isBouncing = true;
  }

  /** Turns the car by a random angle of up to 90 degrees to either side, within three seconds. */
  protected spinOut(done?: () => void): void {
    const angle = this.angle + (this.race.world.random() - 0.5) * 180 * radian;
    this.race.world.tweens.to(this, { angle }, 3, { ease: back.out, done });
  }

  /** A wall turns the car towards the direction in which it was moving. */
  hitWall(_speed: number): void {
    const way = nearTo(Math.atan2(this.vy, this.vx), this.angle);
    this.angle += (way > this.angle ? 20 : -20) * radian;
    this.startHop(100);
  }

  /** Another car pushes this one. */
  hitCar(direction: number, strength: number): void {
    this.vx += strength * Math.cos(direction);
    this.vy += strength * Math.sin(direction);
    this.angle += (this.race.world.random() - 0.5) * 40 * radian;
  }

  hitBoost(): boolean {
    if (this.maxSpeedMultiplier !== 1) return false;
    this.boostTween?.stop();
    this.maxSpeedMultiplier = this.groundFrictionMultiplier = 2;
    const back = { maxSpeedMultiplier: 1, groundFrictionMultiplier: 1 };
    this.boostTween = this.race.world.tweens.to(this, back, 1);
    return true;
  }

  hitOil(): boolean {
    if (this.groundFrictionMultiplier !== 1) return false;
    this.oilTween?.stop();
    this.groundFrictionMultiplier = 0.25;
    this.oilTween = this.race.world.tweens.to(this, { groundFrictionMultiplier: 1 }, 3, { ease: quad.in });
    return true;
  }
}
