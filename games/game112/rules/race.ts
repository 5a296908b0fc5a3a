import { pick, type Random } from '../../../platform/random.ts';
import type { PlayOptions } from '../../../platform/sound.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Car, CarStart } from './car.ts';
import type { Handling } from './cars.ts';
import { EnemyCar } from './enemy-car.ts';
import { aLapData, aLevelData, isReversed, type LevelItem, type Point, trackOf } from './levels.ts';
import { Physics2D, type Wall, wallBetween } from './physics.ts';
import { TrackSideObject } from './roadside.ts';
import { UserCar } from './user-car.ts';

/** Services that a race uses, and events that it reports. */
export interface RaceWorld {
  tweens: Tweens;
  random: Random;
  playSound(name: string, options?: PlayOptions): void;
  /** Blows a puff at a spot of the track: white smoke, unless another sprite is given. */
  addSmoke(x: number, y: number, sprite?: string, scale?: number): void;
  /** The player has crossed the line for the first time. */
  raceBegun(): void;
  /** The player has finished the last lap. `raceComplete` follows when the car has come to rest. */
  crossedFinishLine(): void;
  raceComplete(): void;
  /** The player's car is outside the track's picture. */
  leftTrack(): void;
}

interface RacePlan {
  level: number;
  /** The player's car and how it drives. */
  carTypeId: number;
  stats: Handling;
}

/** 0: the tutorial is open, 1: the start lights run, 2: the cars race, 3: the player has finished. */
type RaceStartState = 0 | 1 | 2 | 3;

/** Longest step in seconds. In a longer one a car could jump over a wall. */
const STEP = 1 / 60;
const THUDS = ['thud0', 'thud1', 'thud2', 'thud3'] as const;
const FRAMES = 20;

/** One race: six cars on a track. */
export class Race {
  raceStartState: RaceStartState = 1;
  /** `leftSteer` is 1 while the player steers left. `rightSteer` is −1 while the player steers right. */
  leftSteer = 0;
  rightSteer = 0;
  readonly level: number;
  readonly trackNum: number;
  readonly trackReversed: 0 | 1;
  userCar!: UserCar;
  readonly aCars: Car[] = [];
  /** Points along the road. The more of them a car has passed, the better its place in the race. */
  readonly aDirMarkers: { pos: Point; id: number }[] = [];
  readonly aTrackSideObjects: TrackSideObject[] = [];
  readonly aTrackTriggers: { id: string; x: number; y: number }[] = [];
  oFinishLine!: Point;
  readonly physics2D: Physics2D;
  /** Types of cars that no rival drives yet. */
  readonly aEnemyCarTypes = [0, 1, 2, 3, 4, 5];
  /** Seconds since the race was set up. */
  gameTime = 0;
  /** Seconds of each of the last 20 steps. `deltaInc` counts the steps. */
  readonly aDeltaStore: number[] = [];
  deltaInc = -1;

  constructor(
    private readonly plan: RacePlan,
    readonly world: RaceWorld,
  ) {
    const { level } = plan;
    this.level = level;
    this.trackNum = trackOf(level);
    this.trackReversed = isReversed(level) ? 1 : 0;
    const walls: Wall[] = [];
    for (const item of aLevelData[this.trackNum]!.aData) this.place(item, walls);
    this.setProgress();
    this.physics2D = new Physics2D(walls, this.aCars);
  }

  /** Length of the last step, in seconds. */
  get delta(): number {
    return this.aDeltaStore[this.deltaInc % FRAMES] ?? 0;
  }

  get laps(): number {
    return aLapData[this.level]!;
  }

  private place({ type, p0, p1 }: LevelItem, walls: Wall[]): void {
    const way = this.trackReversed;
    const start = { id: this.aCars.length, trackX: p0.x, trackY: p0.y, rot: p1.x };
    if (type === `userStart${way}`) {
      this.userCar = new UserCar(this, this.plan.stats, {
        ...start,
        carTypeId: this.plan.carTypeId,
        carVariation: 0,
      });
      this.addCar(this.userCar, p1.y);
    } else if (type === `enemyStart${way}`) {
      this.addCar(new EnemyCar(this, { ...start, ...this.rivalLook() }), p1.y);
    } else if (type === `finishLine${way}`) this.oFinishLine = p0;
    else if (type === 'wall') walls.push(wallBetween(p0, p1));
    else if (type === 'dirMarker') this.aDirMarkers.push({ pos: p0, id: p1.y });
    else if (type === 'boost' || type === 'oil') this.aTrackTriggers.push({ id: type, x: p0.x, y: p0.y });
    else if (['trackSideObject', 'building', 'barrier'].includes(type)) {
      const thing = new TrackSideObject(this.world.random, this.trackNum);
      if (type === 'building') thing.setAsBuilding();
      if (type === 'barrier') thing.setAsBarrier();
      thing.trackX = p0.x;
      thing.trackY = p0.y;
      this.aTrackSideObjects.push(thing);
    }
  }

  private addCar(car: Car, marker: number): void {
    car.curPosId = marker;
    this.aCars.push(car);
  }

  /**
   * A random type of car that no other rival drives. If the player drives the same type, the rival gets the second
   * paint.
   */
  private rivalLook(): Pick<CarStart, 'carTypeId' | 'carVariation'> {
    const carTypeId = this.getEnemyCarType();
    return { carTypeId, carVariation: this.getEnemyCarVariation(carTypeId) };
  }

  getEnemyCarType(): number {
    const type = pick(this.world.random, this.aEnemyCarTypes);
    this.aEnemyCarTypes.splice(this.aEnemyCarTypes.indexOf(type), 1);
    return type;
  }

  getEnemyCarVariation(type: number): number {
    return type === this.plan.carTypeId || this.world.random() < 0.5 ? 1 : 0;
  }

  /** Markers are numbered forwards. For a race backwards, this reverses their order and the cars' progress. */
  private setProgress(): void {
    const { aDirMarkers, trackReversed } = this;
    const { length } = aDirMarkers;
    for (const car of this.aCars) {
      if (trackReversed) car.curPosId = length - car.curPosId;
      if (car instanceof EnemyCar) car.curDirId = car.curPosId % length;
    }
    aDirMarkers.sort((a, b) => (trackReversed ? b.id - a.id : a.id - b.id));
  }

  /** The marker to which a car with this progress drives. */
  markerAt(posId: number): Point {
    return this.aDirMarkers[posId % this.aDirMarkers.length]!.pos;
  }

  update(delta: number): void {
    // During the host's pause, frames continue with 0 seconds. A wall would turn a car that touches it in each of these
    // frames.
    if (delta === 0) return;
    // A frame that is only a little longer than a step is still one step.
    const steps = Math.max(1, Math.ceil(delta / STEP - 0.25));
    for (let i = 0; i < steps; i++) this.step(delta / steps);
  }

  private step(delta: number): void {
    this.gameTime += delta;
    this.deltaInc++;
    this.aDeltaStore[this.deltaInc % FRAMES] = delta;
    const frameTime = this.aDeltaStore.reduce((sum, time) => sum + time, 0) / this.aDeltaStore.length;
    for (const car of this.aCars) {
      car.update(delta);
      if (car instanceof EnemyCar) for (const other of this.aCars) car.meet(other, frameTime);
    }
    this.physics2D.update(delta);
  }

  /**
   * Ranks the cars by the number of markers that they have passed. Of two cars with the same number, the one that
   * passed its last marker earlier is ahead.
   */
  checkPositions(): void {
    const isAhead = (a: Car, b: Car) =>
      a.curPosId > b.curPosId || (a.curPosId === b.curPosId && a.dirMarkerTime < b.dirMarkerTime);
    for (const car of this.aCars) car.positionNum = 5 - this.aCars.filter((other) => isAhead(car, other)).length;
  }

  /** Plays the sound of a collision: the faster the car, the louder the sound. */
  thud(speed: number): void {
    this.world.playSound(pick(this.world.random, THUDS), { volume: Math.min(1, 0.3 + speed) });
  }
}
