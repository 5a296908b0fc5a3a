import { cubic, quad } from '../../../platform/ease.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import type { TunedMachine } from './machine.ts';

/** Revs fall after a change of gear, and the wheels spin; then they climb; past the line it rolls out. */
const AccState = { slips: 0, climbs: 1, finished: 2 } as const;
type AccState = (typeof AccState)[keyof typeof AccState];

/** Where the needle ends if nobody changes gear. */
const TOP_REVS = 0.95;
/** Player's changes are taken from this far below the mark on. */
const TOO_EARLY = 0.15;
/** From here to the mark the engine pushes less and less; above it hardly at all. */
const OVER_REV = { below: 0.1, wide: 0.12 };

/** Distance to the launch mark → how bad the launch was: 0.1 for a great one, 1.6 at worst. */
const launchAccuracy = (distance: number, window: number): number =>
  distance <= window + 1e-9 ? 0.1 : 0.1 + Math.min(1.5, 10 * distance - 0.5);

/** Distance to the mark → how bad a change of gear was, from 0 to 2. */
const shiftAccuracy = (distance: number): number => Math.min(2, 30 * distance);

/** One vehicle in a race: what its engine, gears, wheels and nitro do. */
export class Racer {
  /** On the dial, from 0 to 1. */
  revs = 0;
  /** 0 before the start. */
  gear = 0;
  speed = 0;
  /** Share of the way, from 0 to 1. */
  progress = 0;
  wheelSpin = 0;
  /** Of the last launch or change of gear: the larger, the worse. It costs grip and time to climb. */
  gearAccuracy = 0;
  accState: AccState = AccState.slips;
  /** What too high revs take from the engine in this frame. */
  reverseRevs = 0;
  /** Hundredths of a second. */
  finishTime = 0;
  nitroBoost = 0;
  boostTriggered = false;
  /** Share of what the machine can do that is asked of it. */
  force = 1;
  /** Wheels in the air don't push. The game sets it. */
  isAirborne = false;
  revTween: Tween | null = null;
  nitroTween: Tween | null = null;

  constructor(
    readonly machine: TunedMachine,
    private readonly tweens: Tweens,
    /** The wheels grip, and the revs begin to climb. */
    private readonly climbs: (racer: Racer) => void,
  ) {}

  get hasFinished(): boolean {
    return this.accState === AccState.finished;
  }

  get isInTopGear(): boolean {
    return this.gear >= this.machine.gearNum;
  }

  /** How far above the mark in force the revs are, as a share of what is possible; below 0 under it. */
  get overMark(): number {
    const { revMeterRot } = this.machine;
    return (this.revs - revMeterRot) / (TOP_REVS - revMeterRot);
  }

  /** On its way, with a gear above the one that is in. */
  get hasNextGear(): boolean {
    return this.gear > 0 && !this.isInTopGear && !this.hasFinished;
  }

  /** Whether a player's change of gear is taken now. */
  get canChangeGear(): boolean {
    return this.hasNextGear && this.revs > this.machine.revMeterRot - TOO_EARLY;
  }

  /** Engages the first gear. The mark moves to its new place in this many seconds. */
  launch(window: number, wheelSpin: number, seconds: number): void {
    this.gearAccuracy = launchAccuracy(Math.abs(this.revs - this.machine.revMeterRot), window);
    this.engage(1, wheelSpin, 0.2, seconds);
  }

  changeGear(): void {
    const gear = this.gear + 1;
    const { revMeterRot, gearNum } = this.machine;
    this.gearAccuracy = shiftAccuracy(Math.abs(this.revs - revMeterRot));
    this.engage(gear, 1 - gear / gearNum / 2, 0.2 + gear / gearNum / 4 - this.gearAccuracy / 10);
  }

  fireNitro(): void {
    this.boostTriggered = true;
    const { nitro } = this.machine;
    if (nitro <= 0) return;
    const done = () => this.fadeNitro();
    this.nitroTween = this.tweens.to(this, { nitroBoost: 1 }, 8 * nitro, { ease: cubic.out, done });
  }

  fadeNitro(): void {
    this.nitroTween = this.tweens.to(this, { nitroBoost: 0 }, 4 * this.machine.nitro, { ease: cubic.in });
  }

  /** Changes the speed for a frame of the running race. */
  drive(seconds: number): void {
    const { revs, machine } = this;
    const { speedMultiplier, gearNum, revMeterRot } = machine;
    const above = revs - (revMeterRot - OVER_REV.below);
    const isOver = this.accState === AccState.climbs && above > 0;
    this.reverseRevs = isOver ? (above / OVER_REV.wide) * revs : 0;
    if (isOver && this.overMark > 0) this.wheelSpin = this.overMark;
    const gain = seconds * this.force * speedMultiplier * (1.2 - this.gear / gearNum);
    if (this.hasFinished || this.isAirborne) {
      this.wheelSpin = 0;
      this.speed = Math.max(0, this.speed - Math.max(0, revs - this.reverseRevs) * gain);
    } else {
      this.speed += Math.max(0, revs - this.reverseRevs + this.nitroBoost * 2 * this.progress) * gain;
    }
  }

  move(seconds: number, raceLength: number): void {
    this.progress = Math.min(1, this.progress + (this.speed * seconds) / 3500 / raceLength);
  }

  finish(time: number): void {
    this.accState = AccState.finished;
    this.finishTime = time;
    this.revTween?.stop();
    this.revTween = this.tweens.to(this, { revs: 0.2 }, 3, { ease: quad.inOut });
  }

  /** The revs fall while the gear engages. The top gear has no mark of its own: the last one stays. */
  private engage(gear: number, wheelSpin: number, revs: number, markSeconds = 0.3): void {
    const { machine } = this;
    this.gear = gear;
    this.wheelSpin = wheelSpin;
    this.accState = AccState.slips;
    this.tweens.to(machine, { revMeterRot: machine.aGearRatios[gear] }, markSeconds, { ease: quad.inOut });
    this.revTween?.stop();
    const seconds = (1 - machine.gearBox) / 2 + 0.2;
    this.revTween = this.tweens.to(this, { revs }, seconds, { ease: quad.out, done: () => this.nextPhase() });
  }

  /** The gear is in: the wheels spin until they grip, in high gears not at all, and then the revs climb. */
  nextPhase(): void {
    if (this.hasFinished) return;
    this.revTween?.stop();
    const { grip, gearNum } = this.machine;
    const seconds = (1.1 - grip) * Math.max(0, 1 - (this.gear - 1) / (gearNum / 1.5)) * this.gearAccuracy;
    if (this.wheelSpin <= 0 || seconds <= 0) this.climb();
    else this.revTween = this.tweens.to(this, { wheelSpin: 0 }, seconds, { ease: quad.in, done: () => this.climb() });
  }

  private climb(): void {
    const { revRate, gearNum } = this.machine;
    this.wheelSpin = 0;
    this.accState = AccState.climbs;
    const seconds = this.gearAccuracy + (this.isInTopGear ? 2.5 : 0.5) + (8 * this.gear) / gearNum + (2 - revRate);
    this.revTween = this.tweens.to(this, { revs: TOP_REVS }, seconds, { ease: quad.inOut });
    this.climbs(this);
  }
}
