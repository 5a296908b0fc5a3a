import { back, quad } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import type { Handling } from './cars.ts';
import type { Point } from './levels.ts';
import type { Body } from './physics.ts';
import type { Race } from './race.ts';

export const radian = Math.PI / 180;
/** Within this distance of the finish point, which lies beyond the line, a car has crossed the line. */
const FINISH_REACH = 250;
const OIL_REACH = 27;
/** Tracks whose slippery patches are oil; on the others they are water or ice. */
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
/** An angle's like, not more than half a turn from another angle. */
export const nearTo = (angle: number, other: number) => {
  const apart = (angle - other) % (2 * Math.PI);
  return other + (apart > Math.PI ? apart - 2 * Math.PI : apart <= -Math.PI ? apart + 2 * Math.PI : apart);
};

interface Round {
  trackX: number;
  trackY: number;
  carHitRadius: number;
}

/** Whether two cars touch; how far they are from each other, and the way from the second to the first. */
export function checkSpriteCollision(one: Round, other: Round) {
  const a = one.trackX - other.trackX;
  const b = one.trackY - other.trackY;
  return { hasHit: squared(a, b) < one.carHitRadius * other.carHitRadius, hyp: Math.hypot(a, b), a, b };
}

/** What all cars of a race have in common: they go where they slide, not where they point. */
export abstract class Car implements Body {
  abstract readonly carType: 'user' | 'enemy';
  readonly carTypeId: number;
  carVariation: number;
  /** Its place on the grid, the player's is the last. */
  id: number;
  /** Its place in the race, 0 for the first. */
  positionNum: number;
  trackX: number;
  trackY: number;
  readonly p0: Point;
  readonly p1: Point;
  /** Where the car steers, and where its body is drawn to point. */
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
  readonly f = 0.5;
  readonly b = 1;
  canHit = true;
  /** Markers passed since the start; `dirMarkerTime`: when the last one was. */
  curPosId = 0;
  prevDirMarkerHyp = 0;
  dirMarkerTime = 0;
  /** The lap that is driven. */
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
  /** Where it was drawn last. */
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

  /** Counts the crossings of the line. Only who has been half round since the last one gets a lap for it. */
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

  /** Angles stay within half a turn to each side. */
  protected keepAngle(): void {
    const turn = this.angle < -Math.PI ? 2 * Math.PI : this.angle > Math.PI ? -2 * Math.PI : 0;
    this.angle += turn;
    this.rotation += turn;
  }

  /** Blows smoke while the car slides, a puff every twentieth of a second. */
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

  /** Speed towards where the car points; `pull` is the rubber band of rivals. */
  protected drive(delta: number, pull = 1): void {
    this.speed += (this.targSpeed - this.speed) * this.stats.accRate * pull * delta;
    this.targVx = this.speed * Math.cos(this.angle);
    this.targVy = this.speed * Math.sin(this.angle);
  }

  protected coast(delta: number): void {
    this.targVx -= this.targVx * 4 * delta;
    this.targVy -= this.targVy * 4 * delta;
  }

  /** The way of the car follows the wheels as fast as they grip. */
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

  /** Turns at random by no more than this many degrees to either side, in three seconds. */
  protected spinOut(done?: () => void): void {
    const angle = this.angle + (this.race.world.random() - 0.5) * 180 * radian;
    this.race.world.tweens.to(this, { angle }, 3, { ease: back.out, done });
  }

  /** A wall turns the nose towards where the car was going. */
  hitWall(_speed: number): void {
    const way = nearTo(Math.atan2(this.vy, this.vx), this.angle);
    this.angle += (way > this.angle ? 20 : -20) * radian;
    this.startHop(100);
  }

  /** Another car pushes. */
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
