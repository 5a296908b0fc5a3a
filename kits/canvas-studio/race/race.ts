import { clamp } from '../../../platform/numbers.ts';
import type { Random } from '../../../platform/random.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { type Machine, type TunedMachine, tune } from './machine.ts';
import { Racer } from './racer.ts';

/** The opponent's launch is great if it misses the mark by at most this much. */
const ENEMY_LAUNCH_WINDOW = 0.05;

/** Settings in which the races of different games differ. */
export interface RaceRules {
  /** The player's launch is great if it misses the mark by at most this much. */
  launchWindow: number;
  /** A change of gear is perfect or good if its accuracy (0 is best) is below these values. */
  perfectShift: number;
  goodShift: number;
}

export type Grade = 'perfect' | 'good' | null;

/** Callbacks for the events of a race. The game shows them and plays their sounds. */
export interface RaceEvents {
  /** Both vehicles have started. `isGreat` describes the player's launch. */
  launched(isGreat: boolean): void;
  /** A vehicle has changed gear. Only the player's changes get a grade. */
  changedGear(racer: Racer, grade: Grade): void;
  /** The wheels grip, and the revs begin to rise. */
  climbs(racer: Racer): void;
  firedNitro(racer: Racer): void;
  finished(racer: Racer): void;
}

interface RacePlan {
  rules: RaceRules;
  user: Machine;
  enemy: Machine;
  /** In kilometres. */
  raceLength: number;
  /** Tweens that pause with the race: `studio.beginPlay()`. */
  tweens: Tweens;
  random: Random;
  events: RaceEvents;
  /** Number of career races that the player has lost since the last win. */
  defeats?: number;
}

/**
 * A player who keeps losing gets slower opponents. Each defeat after the first two (`from`) costs the opponent the
 * share `slower` of its power. At most ten of these defeats count (`most`).
 */
const GRACE = { slower: 0.02, from: 2, most: 10 };

/**
 * The rules of a race: two vehicles drive on a straight road, from the start lights to the finish line. This class
 * draws nothing and plays no sounds.
 */
export class Race {
  readonly user: Racer;
  readonly enemy: Racer;
  /** Hundredths of a second since the launch. */
  time = 0;
  clockIsOn = false;
  accPedalIsDown = false;
  raceLength: number;
  /** The opponent fires its nitro after this part of the distance, from 0 to 1. */
  enemyNitroBoostTime: number;
  /** For each gear, how far above the mark the opponent changes gear. A negative value means below the mark. */
  aEnemyGearOffset: number[];
  private readonly rules: RaceRules;
  private readonly random: Random;
  private readonly events: RaceEvents;

  constructor({ rules, user, enemy, raceLength, tweens, random, events, defeats = 0 }: RacePlan) {
    this.rules = rules;
    this.random = random;
    this.events = events;
    this.raceLength = raceLength;
    const racer = (machine: TunedMachine) => new Racer(machine, tweens, (one) => events.climbs(one));
    this.user = racer(tune(user));
    this.enemy = racer(tune(enemy));
    this.enemy.force -= GRACE.slower * clamp(defeats - GRACE.from, 0, GRACE.most);
    this.enemyNitroBoostTime = 0.05 + 0.6 * random();
    this.aEnemyGearOffset = Array.from({ length: enemy.gearNum }, () => 0.2 * random() - 0.1);
  }

  /** Advances the race by one frame. Before the launch, only the player's engine runs. */
  step(seconds: number): void {
    const { user, enemy } = this;
    if (!this.clockIsOn) {
      this.playWithPedal(seconds);
      return;
    }
    if (!enemy.boostTriggered && enemy.progress > this.enemyNitroBoostTime) {
      enemy.fireNitro();
      this.events.firedNitro(enemy);
    }
    for (const racer of [user, enemy]) racer.drive(seconds);
    this.driveEnemy();
    for (const racer of [user, enemy]) racer.move(seconds, this.raceLength);
    // The player comes first, and so wins if both vehicles finish in the same frame.
    for (const racer of [user, enemy]) if (racer.progress >= 1 && !racer.hasFinished) this.finish(racer);
    this.time += 100 * seconds;
  }

  /** Starts the race when the light is green. */
  launch(): void {
    if (this.clockIsOn) return;
    this.clockIsOn = true;
    const { user, enemy, random } = this;
    // If the player holds the pedal, the wheels spin only when the revs are above the mark.
    user.launch(this.rules.launchWindow, this.accPedalIsDown ? user.overMark : 1, 0.2);
    enemy.revs = enemy.machine.revMeterRot + 0.2 * random() - 0.1;
    enemy.launch(ENEMY_LAUNCH_WINDOW, 1, 0);
    this.events.launched(user.gearAccuracy === 0.1);
  }

  /** Changes the player's gear. Returns false if the revs are too low, in the top gear, and after the finish. */
  changeGear(): boolean {
    return this.user.canChangeGear && this.shiftUp();
  }

  /** Changes the player's gear even if the revs are too low. */
  shiftUp(): boolean {
    const { user } = this;
    if (!user.hasNextGear) return false;
    user.changeGear();
    this.events.changedGear(user, this.gradeOf(user.gearAccuracy));
    return true;
  }

  shiftEnemyUp(): void {
    const { enemy } = this;
    if (!enemy.hasNextGear) return;
    enemy.changeGear();
    this.events.changedGear(enemy, null);
  }

  /** Fires the player's nitro. It works once in a race. */
  fireNitro(): boolean {
    const { user } = this;
    if (!this.clockIsOn || user.boostTriggered || user.machine.nitro <= 0) return false;
    user.fireNitro();
    this.events.firedNitro(user);
    return true;
  }

  /** Stores the vehicle's time at the finish line. Only the first call counts. */
  finish(racer: Racer): void {
    if (racer.hasFinished) return;
    racer.finish(this.time);
    this.events.finished(racer);
  }

  private gradeOf(accuracy: number): Grade {
    const { perfectShift, goodShift } = this.rules;
    if (accuracy < perfectShift) return 'perfect';
    return accuracy < goodShift ? 'good' : null;
  }

  private playWithPedal(seconds: number): void {
    const { user, accPedalIsDown } = this;
    const { engine } = user.machine;
    if (accPedalIsDown) user.wheelSpin = user.overMark;
    const way = (1.5 - user.revs) * (1 + (accPedalIsDown ? 1.5 : 0.5) * engine) * seconds;
    user.revs = Math.min(1, Math.max(0, user.revs + (accPedalIsDown ? way : -way)));
  }

  private driveEnemy(): void {
    const { enemy } = this;
    const mark = enemy.machine.revMeterRot + (this.aEnemyGearOffset[enemy.gear] ?? 0);
    if (enemy.accState === 1 && enemy.revs >= mark) this.shiftEnemyUp();
  }
}
