import { quad } from '../../../platform/ease.ts';
import { clamp } from '../../../platform/numbers.ts';
import type { PlayOptions, Voice } from '../../../platform/sound.ts';
import { type Tween, Tweens } from '../../../platform/tweens.ts';
import { Bike } from './bike.ts';
import { Hud } from './hud.ts';
import { Road } from './road.ts';
import type { Steering } from './steering.ts';
import { tables } from './tables.ts';
import { Coin, type Traffic, Vehicle } from './traffic.ts';

/** The level and the bike that the player has chosen. */
export interface Ride {
  readonly levelNum: number;
  /** Whether this is the race for the daily bonus. It looks like the level `bonusLevelNum`. */
  readonly isBonusLevel: boolean;
  readonly bonusLevelNum: number;
  readonly curBike: number;
  /** How often the player has lost this level since last winning it. */
  readonly defeats?: number;
  /** Steps of one of the bike's upgrades. */
  getBikeUpgrade(slot: number): number;
}

interface RaceWorld {
  /** Size of the canvas. */
  readonly view: { readonly width: number; readonly height: number };
  readonly random: () => number;
  readonly steering: Steering;
  playSound(name: string, options?: PlayOptions): Voice;
  stopSounds(): void;
  /** Whether the pictures of this kind of vehicle are ready. Without this function, all kinds are. */
  hasVehicle?: (kind: number) => boolean;
  /** The bike has reached the finish, or the time has run out. The player can't steer any more. */
  over(): void;
  /** The bike has slowed down, so the result can be shown. */
  ended(success: boolean): void;
}

/** Values that a race counts. */
export interface GameData {
  /** Whole seconds in slipstreams. */
  speedSecs: number;
  /** Close passes. */
  overtakes: number;
  coins: number;
  /** Distance covered, from 0 to 1. */
  dist: number;
  /** Time at the start, in hundredths of a second. */
  time: number;
  /** Checkpoints passed. */
  levelStage: number;
  totalLevelScore: number;
  totalLevelCoins: number;
  aSceneryOrderLeft: number[];
  aSceneryOrderRight: number[];
}

const LANES = [0, 1, 2, 3] as const;
const MOST_TRAFFIC = 20;
/** Least number of rows between two vehicles or coins that appear in one lane. */
const GAP = 25;
/** Longest step in seconds. In a longer step the bike could ride through a vehicle. */
const LONGEST_STEP = 1 / 60;
/** Between these speeds, the engine and passing vehicles sound higher and higher. */
const [SLOW, FAST] = [50, 185];

export const getSlowLaneSpeed = (random: () => number): number => 30 + 10 * random();
export const getRandomLaneSpeed = (random: () => number): number => 42 + 30 * random();

/** Length of a race. */
export const raceDist = ({ isBonusLevel, levelNum }: Ride): number => (isBonusLevel ? 2 : 2.5 + levelNum / 10);

/**
 * A player who keeps losing a level gets more time: `time` hundredths of a second for each defeat after the first
 * `from`, for at most `most` defeats.
 */
const GRACE = { time: 40, from: 2, most: 10 };

/** Time at the start, in hundredths of a second. */
export function startTime(ride: Ride): number {
  if (ride.isBonusLevel) return 2500;
  const grace = GRACE.time * clamp((ride.defeats ?? 0) - GRACE.from, 0, GRACE.most);
  return 950 * raceDist(ride) - (ride.levelNum / 30) * 2300 + (ride.levelNum === 0 ? 300 : 0) + grace;
}

function shuffled(list: readonly number[], random: () => number): number[] {
  const rest = [...list];
  return list.map(() => rest.splice(Math.floor(random() * rest.length), 1)[0]!);
}

export function newGameData(ride: Ride, random: () => number): GameData {
  const { aScenery } = tables.aLevelData[lookOf(ride)]!;
  return {
    speedSecs: 0,
    overtakes: 0,
    coins: 0,
    dist: 0,
    time: startTime(ride),
    levelStage: 0,
    totalLevelScore: 0,
    totalLevelCoins: 0,
    aSceneryOrderLeft: shuffled(aScenery, random),
    aSceneryOrderRight: shuffled(aScenery, random),
  };
}

/** The level that determines sky, road and scenery. */
const lookOf = ({ isBonusLevel, bonusLevelNum, levelNum }: Ride): number => (isBonusLevel ? bonusLevelNum : levelNum);

/** A race through traffic against the clock. */
export class Race {
  /** The race's tweens. They continue during a pause, except for the tween of the road's next bend. */
  readonly tweens = new Tweens();
  oGameData: GameData;
  /** Hundredths of a second that are left. */
  curTime: number;
  levelOver = false;
  aVehicles: Traffic[] = [];
  /** Vehicles and coins in each lane, from the left lane to the right one. */
  aVehicleLanes: Traffic[][] = [[], [], [], []];
  oLaneSpeeds: Record<string, number> = {};
  /** Distance since the last vehicle or coin appeared, and distance at which the next one appears. */
  vehicleRate = 0;
  vehicleRelease = 0;
  /** Seconds until the next engine sound. */
  engineInc = 0;
  /** Whether the bike rides in a slipstream and becomes faster. */
  isAccelerating = false;
  /** The lane for which the sound of a slipstream was last played. */
  lastWhooshLane = -1;
  /** Number of objects beside the road since the last bridge. */
  sceneryInc = 0;
  readonly road: Road;
  readonly bike: Bike;
  readonly hud: Hud;
  readonly laneTweens: (Tween | undefined)[] = [];
  private engine: Voice | null = null;
  /** Pitch of the engine sound. 1 is the pitch of the recording. */
  private revs = 0.85;
  /** Part of a hundredth of a second that hasn't been taken off the clock yet. */
  private owed = 0;

  constructor(
    readonly ride: Ride,
    private readonly world: RaceWorld,
  ) {
    const { random } = world;
    this.oGameData = newGameData(ride, random);
    this.curTime = this.oGameData.time;
    this.road = new Road(this);
    this.bike = new Bike(this.tweens, random);
    this.sceneryInc = 0;
    for (const lane of LANES) {
      this.oLaneSpeeds[`lane${lane}`] = getSlowLaneSpeed(random);
      this.tweenLaneSpeed(lane);
    }
    this.hud = new Hud(this, this.tweens);
    for (let i = 0; i < 3; i++) this.addVehicle(tables.vehicleStartRowNum + 100 * random());
  }

  get hasVehicle(): (kind: number) => boolean {
    return this.world.hasVehicle ?? (() => true);
  }
  get view(): RaceWorld['view'] {
    return this.world.view;
  }
  get random(): () => number {
    return this.world.random;
  }
  get steering(): Steering {
    return this.world.steering;
  }
  get look(): number {
    return lookOf(this.ride);
  }
  /** Place of the bike across the canvas. */
  get bikeX(): number {
    return this.view.width / 2 + this.bike.x;
  }

  playSound(name: string, options?: PlayOptions): Voice {
    return this.world.playSound(name, options);
  }

  /** The bike's speed as a share, from 0 (slow) to 1 (fast). */
  private get haste(): number {
    return clamp((this.road.speed - SLOW) / (FAST - SLOW), 0, 1);
  }

  /** The faster the bike, the higher and louder passing vehicles sound. */
  get passing(): PlayOptions {
    const { haste } = this;
    return { rate: 0.82 + 0.36 * haste, volume: 0.6 + 0.4 * haste };
  }

  hearPass(): void {
    this.playSound(`overtake${Math.floor(this.random() * 3)}`, this.passing);
  }

  getRaceDist(): number {
    return raceDist(this.ride);
  }

  update(delta: number): void {
    this.tweens.advance(delta);
    const steps = Math.max(1, Math.ceil(delta / LONGEST_STEP - 0.1));
    for (let i = 0; i < steps; i++) this.step(delta / steps);
  }

  private step(delta: number): void {
    const { road, bike, hud } = this;
    this.runEngine(delta);
    if (!this.levelOver) {
      this.runClock(delta);
      if (this.curTime === 0) this.raceOver(false);
    }
    this.vehicleRate += road.speed * delta;
    if (this.vehicleRate >= this.vehicleRelease) {
      this.addVehicle();
      this.vehicleRelease = 130 * this.random();
      this.vehicleRate = 0;
    }
    road.update(delta);
    road.move(delta);
    bike.update(delta, this.steering, this.levelOver);
    hud.update(delta);
    hud.advance(delta);
  }

  /** The clock counts whole hundredths of a second. The rest of each step is kept for the next one. */
  private runClock(delta: number): void {
    this.owed += 100 * delta;
    const gone = Math.floor(this.owed + 1e-9);
    this.owed -= gone;
    this.curTime = Math.max(0, Math.round(this.curTime) - gone);
  }

  private runEngine(delta: number): void {
    this.engineInc -= delta;
    // In a slipstream, the engine sounds stronger before the bike is much faster.
    const pull = this.isAccelerating ? 0.08 : 0;
    this.revs += (0.74 + 0.44 * this.haste + pull - this.revs) * Math.min(1, 5 * delta);
    if (this.engine && Math.abs(this.engine.rate - this.revs) > 0.004) this.engine.rate = this.revs;
    if (this.engineInc > 0 || this.levelOver) return;
    // The last engine sound fades out while the next one begins.
    this.engine?.fade(0, 1);
    const name = `engine${tables.aBikeData[this.ride.curBike]!.audio}`;
    this.engine = this.playSound(name, { rate: this.revs, volume: 0.8 });
    this.engineInc = 6.5 + 1.5 * this.random();
  }

  /** Changes the speed of a lane gradually to a random value, again and again. */
  tweenLaneSpeed(lane: number, slow = false): void {
    const speed = slow ? getSlowLaneSpeed(this.random) : getRandomLaneSpeed(this.random);
    this.laneTweens[lane]?.stop();
    this.laneTweens[lane] = this.tweens.to(this.oLaneSpeeds, { [`lane${lane}`]: speed }, 3 + 5 * this.random(), {
      ease: quad.out,
      done: () => this.tweenLaneSpeed(lane),
    });
  }

  /** Adds a vehicle or a coin to a lane that has room for it. */
  addVehicle(row: number = tables.vehicleStartRowNum): void {
    if (this.aVehicles.length >= MOST_TRAFFIC) return;
    const { random } = this;
    const { isBonusLevel } = this.ride;
    const isCoin = random() < 0.25 || (isBonusLevel && random() < 0.25);
    const coinId = isBonusLevel || (isCoin && random() >= 0.85) ? 'bonusCoin' : 'coin';
    const isFree = (lane: number) => !this.aVehicleLanes[lane]!.some(({ rowNum }) => Math.abs(rowNum - row) < GAP);
    const tried = LANES.map(() => Math.floor(random() * LANES.length));
    const lane = tried.find(isFree);
    if (lane === undefined) return;
    const place = [this, row, lane, tables.aLanePos[lane]! + 0.06 * random() - 0.03] as const;
    const one = isCoin ? new Coin(coinId, ...place) : new Vehicle(...place);
    this.aVehicleLanes[lane]!.push(one);
    this.aVehicles.push(one);
  }

  leaveLane(one: Traffic): void {
    const lane = this.aVehicleLanes[one.lane]!;
    this.aVehicleLanes[one.lane] = lane.filter((other) => other !== one);
  }

  removeTraffic(one: Traffic): void {
    this.leaveLane(one);
    this.aVehicles = this.aVehicles.filter((other) => other !== one);
  }

  /** The bike has hit something and loses speed. */
  hasCrashed(): void {
    const { random, road } = this;
    this.world.stopSounds();
    this.playSound(`crash${Math.floor(random() * 2)}`);
    this.playSound('rev0');
    this.engineInc = 0;
    this.lastWhooshLane = -1;
    this.tweenLaneSpeed(Math.floor(random() * LANES.length), true);
    road.speed /= 2;
    this.hud.showCrash();
    this.bike.showCrash();
  }

  raceOver(success: boolean): void {
    if (this.levelOver) return;
    const { road, steering } = this;
    this.world.stopSounds();
    this.playSound(success ? 'stageSuccess' : 'raceFail');
    this.playSound('rev1');
    steering.leftSteer = 0;
    steering.rightSteer = 0;
    this.levelOver = true;
    this.isAccelerating = false;
    this.world.over();
    road.curveTween?.stop();
    this.hud.showEnd(success);
    this.tweens.to(road, { speed: 0.1 * road.minSpeed }, 2, {
      ease: quad.out,
      done: () => this.world.ended(success),
    });
  }
}
