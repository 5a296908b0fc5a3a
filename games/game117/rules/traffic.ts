import { quad } from '../../../platform/ease.ts';
import { pick } from '../../../platform/random.ts';
import { ROWS } from './perspective.ts';
import type { Race } from './race.ts';
import { tables } from './tables.ts';

/** How near to the bike's middle something of the road reaches it, and passes it closely, in canvas pixels. */
const REACH = 300;
const CLOSE = 600;
/** Rows of room that a change of lane needs, before and behind. */
const ROOM = 40;
/** Lanes whose speeds differ by more don't exchange vehicles. */
const SAME_SPEED = 5;

/** What drives in a lane: vehicles and coins. */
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
    /** Place across the road: 0 is its left edge, 1 its right one. */
    public sideMultiplier: number,
  ) {
    this.speed = this.laneSpeed(lane);
  }

  abstract update(delta: number): void;

  protected laneSpeed(lane: number): number {
    return this.race.oLaneSpeeds[`lane${lane}`]!;
  }

  /** Sideways from the bike, where both are side by side. */
  protected get offBike(): number {
    return Math.abs(this.x - this.race.bikeX);
  }

  protected get isBesideBike(): boolean {
    return this.rowNum > ROWS - 5;
  }
}

export class Coin extends OnRoad {
  readonly typeId = 'coin';
  /** Its middle is drawn this many of its picture's pixels off the road; a vehicle's lower edge, below it. */
  offsetY = -60;
  coinHit = false;
  /** Seconds that it has spun. */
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

/** Kinds of vehicles, each with a sheet of its own. */
const VEHICLES = [0, 1, 2, 3, 4, 5];

export class Vehicle extends OnRoad {
  readonly typeId = 'vehicle';
  offsetY = -13;
  readonly id: number;
  /** Seconds since the last try to change lanes, and until the next one. */
  changeLaneInc = 0;
  changeLaneTime: number;
  /** Passed closely, or hit. */
  overtaken = false;
  /** The bike is in its wake, and that has been heard. */
  hasWhooshed = false;

  constructor(...place: ConstructorParameters<typeof OnRoad>) {
    super(...place);
    const { random } = this.race;
    this.id = pick(random, VEHICLES.filter(this.race.hasVehicle));
    this.changeLaneTime = 1 + 10 * random();
  }

  update(delta: number): void {
    this.changeLaneInc += delta;
    // Nobody cuts across right before the bike.
    if (this.changeLaneInc >= this.changeLaneTime && this.rowNum < ROWS - 85) this.tryLane();
    this.speed = this.laneSpeed(this.lane);
    this.pullBike();
    if (this.isBesideBike && !this.race.levelOver) this.meetBike();
  }

  /** The lane to move to: its own where no other is free. */
  getNewLane(): number {
    const { lane } = this;
    const isLeft = lane === 3 || (lane !== 0 && this.race.random() < 0.5);
    return this.laneFree(isLeft ? lane - 1 : lane + 1);
  }

  /** The lane if there is room for a change to it, else its own. */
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

  /** Close behind a vehicle the bike rides in its wake. */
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
