import { cubic, quad } from '../../../platform/ease.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import type { TunedMachine } from './machine.ts';

/**
 * Phases of a vehicle. `slips`: the gear has changed, the revs fall and the wheels spin. `climbs`: the revs rise.
 * `finished`: the vehicle rolls on after the finish line.
 */
const AccState = { slips: 0, climbs: 1, finished: 2 } as const;
type AccState = (typeof AccState)[keyof typeof AccState];

/** Highest position of the needle. It stays there if the gear isn't changed. */
const TOP_REVS = 0.95;
/** A player can change gear as soon as the revs are less than this far below the mark. */
const TOO_EARLY = 0.15;
/**
 * The engine begins to lose power a little below the mark (`below`). When the revs have risen by `wide` from there, it
 * has no power left.
 */
const OVER_REV = { below: 0.1, wide: 0.12 };

/** Converts the distance from the launch mark to the accuracy of the launch, from 0.1 (great) to 1.6 (worst). */
const launchAccuracy = (distance: number, window: number): number =>
  distance <= window + 1e-9 ? 0.1 : 0.1 + Math.min(1.5, 10 * distance - 0.5);

/** Converts the distance from the mark to the accuracy of a change of gear, from 0 (perfect) to 2 (worst). */
const shiftAccuracy = (distance: number): number => Math.min(2, 30 * distance);

/** One vehicle in a race, with its engine, gears, wheels and nitro. */
export class Racer {
  /** Position of the needle on the dial, from 0 to 1. */
  revs = 0;
  /** 0 before the start. */
  gear = 0;
  speed = 0;
  /** Part of the distance that the vehicle has driven, from 0 to 1. */
  progress = 0;
  wheelSpin = 0;
  /**
   * Accuracy of the last launch or change of gear. With a large value, the wheels spin longer and the revs rise more
   * slowly.
   */
  gearAccuracy = 0;
  accState: AccState = AccState.slips;
  /** Power that the engine loses in this frame because the revs are too high. */
  reverseRevs = 0;
  /** In hundredths of a second. */
  finishTime = 0;
  nitroBoost = 0;
  boostTriggered = false;
  /** Part of the engine's power that the vehicle uses, from 0 to 1. */
  force = 1;
  /** The wheels are in the air and can't push. The game sets this. */
  isAirborne = false;
  revTween: Tween | null = null;
  nitroTween: Tween | null = null;

  constructor(
    readonly machine: TunedMachine,
    private readonly tweens: Tweens,
    /** Called when the wheels grip and the revs begin to rise. */
    private readonly climbs: (racer: Racer) => void,
  ) {}

  get hasFinished(): boolean {
    return this.accState === AccState.finished;
  }

  get isInTopGear(): boolean {
    return this.gear >= this.machine.gearNum;
  }

  /**
   * How far the revs are above the current mark: from 0 at the mark to 1 at the highest revs. Negative below the mark.
   */
  get overMark(): number {
    const { revMeterRot } = this.machine;
    return (this.revs - revMeterRot) / (TOP_REVS - revMeterRot);
  }

  /** The vehicle is in the race, and isn't in its top gear. */
  get hasNextGear(): boolean {
    return this.gear > 0 && !this.isInTopGear && !this.hasFinished;
  }

  /** Whether the player can change gear now. */
  get canChangeGear(): boolean {
    return this.hasNextGear && this.revs > this.machine.revMeterRot - TOO_EARLY;
  }

  /** Engages the first gear. The mark moves to its next place in `seconds`. */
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

  /** Updates the speed in one frame of the race. */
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

  /** Changes the gear, and lets the revs fall. The top gear has no mark, so the last one stays. */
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

  /**
   * The gear has changed. Now the wheels spin until they grip, and then the revs rise. In high gears the wheels grip at
   * once.
   */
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
