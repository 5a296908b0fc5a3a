import { quad } from '../../../platform/ease.ts';
import { pick } from '../../../platform/random.ts';
import { ROWS } from './perspective.ts';
import type { Race } from './race.ts';
import { tables } from './tables.ts';

/**
 * Canvas pixels from the middle of the bike: nearer than `REACH` a vehicle or coin touches the bike, nearer than
 * `CLOSE` a pass is a close one.
 */
const REACH = 300;
const CLOSE = 600;
/** Rows that must be free before and behind a vehicle that changes lanes. */
const ROOM = 40;
/** Vehicles change lanes only if the speeds of both lanes differ by at most this value. */
const SAME_SPEED = 5;

/** A vehicle or coin in a lane. */
abstract class OnRoad {
  abstract readonly typeId: 'vehicle' | 'coin';
  /** Place and size on the canvas. */
  x = 0;
  y = 0;
  scale = 0.01;
  perspSpeed = 0;
  speed: number;

  constructor(
    protected readonly race: Race,
    public rowNum: number,
    public lane: number,
    /** Place across the road: 0 is the left edge, 1 the right edge. */
    public sideMultiplier: number,
  ) {
    this.speed = this.laneSpeed(lane);
  }

  abstract update(delta: number): void;

  protected laneSpeed(lane: number): number {
    return this.race.oLaneSpeeds[`lane${lane}`]!;
  }

  /** Sideways distance from the bike, in canvas pixels. Use it only while both are side by side. */
  protected get offBike(): number {
    return Math.abs(this.x - this.race.bikeX);
  }

  protected get isBesideBike(): boolean {
    return this.rowNum > ROWS - 5;
  }
}

export class Coin extends OnRoad {
  readonly typeId = 'coin';
  /**
   * In pixels of the picture: the middle of a coin is 60 above its point on the road. For vehicles, −13 means that
   * their lower edge is 13 below that point.
   */
  offsetY = -60;
  coinHit = false;
  /** Seconds since the coin appeared. Its spin depends on them. */
  age = 0;

  constructor(
    readonly coinId: 'coin' | 'bonusCoin',
    ...place: ConstructorParameters<typeof OnRoad>
  ) {
    super(...place);
  }

  update(delta: number): void {
    this.age += delta;
    this.speed = this.laneSpeed(this.lane);
    if (this.coinHit || !this.isBesideBike || this.offBike >= REACH) return;
    this.coinHit = true;
    this.race.hud.addBanner(this.coinId);
  }
}

/** Kinds of vehicles. Each has its own sheet. */
const VEHICLES = [0, 1, 2, 3, 4, 5];

export class Vehicle extends OnRoad {
  readonly typeId = 'vehicle';
  offsetY = -13;
  readonly id: number;
  /** Seconds since the last try to change lanes, and seconds at which the next try follows. */
  changeLaneInc = 0;
  changeLaneTime: number;
  /** Whether the bike has passed this vehicle closely, or hit it. */
  overtaken = false;
  /** Whether the sound of this vehicle's slipstream has been played. */
  hasWhooshed = false;

  constructor(...place: ConstructorParameters<typeof OnRoad>) {
    super(...place);
    const { random } = this.race;
    this.id = pick(random, VEHICLES.filter(this.race.hasVehicle));
    this.changeLaneTime = 1 + 10 * random();
  }

  update(delta: number): void {
    this.changeLaneInc += delta;
    // Vehicles don't change lanes just ahead of the bike.
    if (this.changeLaneInc >= this.changeLaneTime && this.rowNum < ROWS - 85) this.tryLane();
    this.speed = this.laneSpeed(this.lane);
    this.pullBike();
    if (this.isBesideBike && !this.race.levelOver) this.meetBike();
  }

  /** A neighbouring lane that is free, otherwise the vehicle's own lane. */
  getNewLane(): number {
    const { lane } = this;
    const isLeft = lane === 3 || (lane !== 0 && this.race.random() < 0.5);
    return this.laneFree(isLeft ? lane - 1 : lane + 1);
  }

  /** Returns the target lane if the vehicle can change to it, otherwise the vehicle's own lane. */
  laneFree(target: number): number {
    const { lane, race, rowNum } = this;
    const isNear = (other: OnRoad) => other !== this && Math.abs(other.rowNum - rowNum) < ROOM;
    const isOther = Math.abs(this.laneSpeed(target) - this.laneSpeed(lane)) > SAME_SPEED;
    const isTaken = [target, lane].some((one) => race.aVehicleLanes[one]!.some(isNear));
    return isOther || isTaken ? lane : target;
  }

  private tryLane(): void {
    const { race } = this;
    this.changeLaneInc = 0;
    this.changeLaneTime = 3 + 10 * race.random();
    const lane = this.getNewLane();
    if (lane === this.lane) return;
    race.leaveLane(this);
    this.lane = lane;
    race.aVehicleLanes[lane]!.push(this);
    race.tweens.to(this, { sideMultiplier: tables.aLanePos[lane]! }, 3, { ease: quad.inOut });
  }

  /** Close behind a vehicle, the bike rides in its slipstream. */
  private pullBike(): void {
    const { race, rowNum, lane } = this;
    const gap = ROWS - rowNum;
    if (gap >= 150 || lane !== race.road.lane || race.hud.crashAlpha > 0 || race.levelOver) {
      this.hasWhooshed = false;
      return;
    }
    race.hud.showWhoosh(0.5 + (1 - gap / 150) / 2);
    if (this.hasWhooshed || race.lastWhooshLane === lane) return;
    race.playSound('inDraft');
    this.hasWhooshed = true;
    race.lastWhooshLane = lane;
  }

  private meetBike(): void {
    const { race, offBike } = this;
    if (offBike < REACH && race.hud.crashAlpha === 0) {
      race.hasCrashed();
      this.overtaken = true;
    } else if (offBike < CLOSE && !this.overtaken) {
      this.overtaken = true;
      race.hud.addBanner('overtakes');
    }
  }
}

export type Traffic = Vehicle | Coin;
