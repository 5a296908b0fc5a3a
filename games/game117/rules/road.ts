import type { AssetData } from '../../../kits/canvas-studio/frames.ts';
import { quad } from '../../../platform/ease.ts';
import { clamp, wrapped } from '../../../platform/numbers.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { type Eye, layRow, PERIOD, ROWS, type Row } from './perspective.ts';
import type { Race } from './race.ts';
import { Scenery } from './scenery.ts';
import { BUTTONS } from './steering.ts';
import { tables } from './tables.ts';

/** Left and right end of the road, and width of a lane. In pixels, from the left edge of the nearest row. */
const LEFT_LIMIT = 120;
const RIGHT_LIMIT = 3900;
const LANE_WIDTH = 945;
/** Distance between two objects beside the road. */
const SCENERY_GAP = 5.7;
/** Width of the sky's panorama in pixels. After that the sky repeats. */
export const SKY_PERIOD = 525;

/** The road of a race, and the bike's movement along and across it. */
export class Road {
  readonly segNum = ROWS;
  readonly roadTileHeight = PERIOD;
  roadHeight = 380;
  horizon = 0;
  scrollY = 0;
  /** Value of `steerX` at which the bike rides in the middle of the road. */
  steerXcentre = -1539;
  /** How far the road is moved sideways. The larger this value, the nearer the bike is to the left edge. */
  steerX = this.steerXcentre;
  steerEaseX = 0;
  /** Bend of the road, from −1 (left) to 1 (right). */
  curve = 0;
  curveTween: Tween | null = null;
  lane = 0;
  scrollX = 0;
  scrollInc = 0;
  speed: number;
  minSpeed: number;
  maxSpeed: number;
  accRate: number;
  steerRate: number;
  maxSteer: number;
  raceDist: number;
  /** Pictures of the road and the sky. They are set when they are first drawn. */
  oRoadImgData: AssetData | null = null;
  oSkyImgData: AssetData | null = null;
  /** Place of each row on the canvas: `x` is its left edge, `scale` its width. `x` is NaN before the first frame. */
  readonly aRowData = Array.from({ length: ROWS }, (): Row => ({ x: Number.NaN, y: 0, scale: 0 }));
  /** The nearest object comes first. */
  readonly aScenery: Scenery[] = [];
  sceneryInc = 0;
  sceneryDir = 0;
  private readonly place: Row = { x: 0, y: 0, scale: 0 };

  constructor(private readonly race: Race) {
    for (let back = 29; back >= 0; back--) {
      this.addScenery();
      this.aScenery[this.aScenery.length - 1]!.rowNum = 8 * back + tables.vehicleStartRowNum;
    }
    const bike = tables.aBikeData[race.ride.curBike]!;
    const steps = (slot: number) => race.ride.getBikeUpgrade(slot);
    this.minSpeed = bike.minSpeed + 0.9 * steps(0);
    this.maxSpeed = bike.maxSpeed + 0.9 * steps(1);
    this.accRate = bike.accRate + 0.1 * steps(2);
    this.steerRate = bike.steerRate + 100 * steps(3);
    this.maxSteer = bike.maxSteer;
    this.raceDist = race.getRaceDist();
    this.speed = this.minSpeed;
    this.changeCurve();
  }

  /** Canvas pixels for each pixel of the sky's panorama. */
  get skyScale(): number {
    return this.race.view.width / SKY_PERIOD;
  }

  get eye(): Eye {
    const { horizon, roadHeight, steerX, curve } = this;
    return { width: this.race.view.width, horizon, roadHeight, steerX, curve };
  }

  /** Starts the next bend. Each bend starts another one when it ends. */
  changeCurve(): void {
    const { random, tweens } = this.race;
    const curve = 2 * random() - 1;
    this.curveTween = tweens.to(this, { curve }, 4 + 4 * random(), {
      ease: quad.inOut,
      done: () => this.changeCurve(),
    });
  }

  addScenery(): void {
    this.sceneryDir++;
    this.aScenery.push(new Scenery(this.race, this.sceneryDir % 2));
  }

  update(delta: number): void {
    const { race } = this;
    const { bike, view } = race;
    this.sceneryInc += this.speed * delta;
    if (this.sceneryInc > SCENERY_GAP) {
      this.sceneryInc = 0;
      this.addScenery();
    }
    const target = race.isAccelerating ? this.maxSpeed : this.minSpeed;
    this.speed -= (this.speed - target) * Math.min(1, this.accRate * delta);
    race.oGameData.dist += (this.speed * 60 * delta) / (this.raceDist * 180000);
    this.passMarks();
    this.scrollY = wrapped(this.scrollY - 1.5 * this.speed * delta, PERIOD);
    this.steer(delta);
    const place = race.bikeX - this.aRowData[ROWS - 1]!.x;
    this.keepOnRoad(place);
    this.steerX += (this.steerEaseX + this.curve * 6 * this.speed) * delta;
    this.roadHeight = 380 - bike.crashY;
    this.horizon = view.height - this.roadHeight;
    this.lane = Math.floor((place - LEFT_LIMIT) / LANE_WIDTH);
    this.scrollInc = this.curve * 0.75 * this.speed * delta;
    this.scrollX = wrapped(this.scrollX + this.scrollInc, SKY_PERIOD);
  }

  /** Calculates where everything is on the canvas, and moves objects and traffic. */
  move(delta: number): void {
    const { eye } = this;
    for (let row = 0; row < ROWS; row++) layRow(row, eye, this.aRowData[row]!);
    this.moveScenery(eye, delta);
    this.moveTraffic(eye, delta);
  }

  /** Handles the two checkpoints and the finish, at most one of them in each step. */
  private passMarks(): void {
    const { oGameData, levelOver, hud } = this.race;
    const { dist, levelStage } = oGameData;
    if (levelOver || dist < (levelStage + 1) / 3) return;
    if (levelStage === 2) {
      this.race.raceOver(true);
      return;
    }
    hud.hitCheckPoint();
    oGameData.levelStage++;
  }

  private steer(delta: number): void {
    const { steering, levelOver } = this.race;
    const { steerRate, maxSteer } = this;
    const isByButtons = steering.controlMethod === BUTTONS;
    const hand = isByButtons ? steering.pressed : levelOver ? 0 : steering.manualSteering;
    if (hand === 0) {
      const rest = Math.max(0, Math.abs(this.steerEaseX) - steerRate * delta);
      this.steerEaseX = Math.sign(this.steerEaseX) * rest;
      return;
    }
    const most = Math.abs(hand) * maxSteer;
    this.steerEaseX = clamp(this.steerEaseX + hand * steerRate * delta, -most, most);
  }

  /** Beside the tarmac the bike crashes, and is moved back onto the road. */
  private keepOnRoad(place: number): void {
    const isRight = place > RIGHT_LIMIT;
    if (!isRight && !(place < LEFT_LIMIT)) return;
    const { race } = this;
    if (race.hud.crashAlpha === 0 && !race.levelOver) race.hasCrashed();
    this.steerEaseX = isRight ? this.maxSteer : -this.maxSteer;
  }

  private moveScenery(eye: Eye, delta: number): void {
    for (const item of this.aScenery) {
      const { x, y, scale } = layRow(item.rowNum, eye, this.place);
      item.x = x + scale * item.sideMultiplier;
      item.bollardX = x + scale * item.bollardSideMultiplier;
      item.y = y;
      item.scale = (scale - 40) / 275;
      item.perspSpeed = nearness(item.rowNum);
      item.rowNum += (this.speed + 150 * item.perspSpeed) * delta;
    }
    while (this.aScenery[0] && this.aScenery[0].rowNum >= ROWS) this.aScenery.shift();
  }

  private moveTraffic(eye: Eye, delta: number): void {
    const { race } = this;
    race.aVehicles.sort((a, b) => a.y - b.y);
    for (const one of [...race.aVehicles]) {
      const { x, y, scale } = layRow(one.rowNum, eye, this.place);
      one.x = x + scale * one.sideMultiplier;
      one.y = y;
      one.scale = (scale - 30) / 1000;
      one.perspSpeed = nearness(one.rowNum);
      one.rowNum += (this.speed / 2 - one.speed + 150 * one.perspSpeed) * delta * 1.6;
      one.update(delta);
      const isPassed = one.rowNum >= ROWS;
      if (!isPassed && one.rowNum >= tables.vehicleStartRowNum - 10) continue;
      race.removeTraffic(one);
      if (isPassed && one.typeId === 'vehicle' && !one.overtaken) race.hearPass();
    }
  }
}

/** 0 where things appear, 1 beside the bike. */
const nearness = (row: number) => {
  const { vehicleStartRowNum: first } = tables;
  return ((row - first) / (ROWS - first)) ** 6;
};
