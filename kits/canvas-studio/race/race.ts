import { clamp } from '../../../platform/numbers.ts';
import type { Random } from '../../../platform/random.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { type Machine, type TunedMachine, tune } from './machine.ts';
import { Racer } from './racer.ts';

/** Greatest distance to the launch mark at which the opponent's launch is a great one. */
const ENEMY_LAUNCH_WINDOW = 0.05;

/** All in which the races of two games differ. */
export interface RaceRules {
  /** Greatest distance to the launch mark at which the player's launch is a great one. */
  launchWindow: number;
  /** A change of gear with an accuracy below these is perfect, or good. */
  perfectShift: number;
  goodShift: number;
}

export type Grade = 'perfect' | 'good' | null;

/** What a game shows and plays when something happens in its race. */
export interface RaceEvents {
  /** Both have set out. */
  launched(isGreat: boolean): void;
  /** Only the player's changes are graded. */
  changedGear(racer: Racer, grade: Grade): void;
  /** The wheels grip, and the revs begin to climb. */
  climbs(racer: Racer): void;
  firedNitro(racer: Racer): void;
  finished(racer: Racer): void;
}

interface RacePlan {
  rules: RaceRules;
  user: Machine;
  enemy: Machine;
  /** Thousands of metres. */
  raceLength: number;
  /** Time that stands still with the race: `studio.beginPlay()`. */
  tweens: Tweens;
  random: Random;
  events: RaceEvents;
  /** How many career races the player has lost since he last won one. */
  defeats?: number;
}

/** Whoever keeps losing meets slower opponents from the third defeat on: by such a share for each, and at most this many. */
const GRACE = { slower: 0.02, from: 2, most: 10 };

/** Two vehicles on a straight road, from the start lights to the line. It draws nothing and plays nothing. */
export class Race {
  readonly user: Racer;
  readonly enemy: Racer;
  /** Hundredths of a second since the launch. */
  time = 0;
  clockIsOn = false;
  accPedalIsDown = false;
  raceLength: number;
  /** The opponent fires its nitro when it has come so far. */
  enemyNitroBoostTime: number;
  /** How much too late the opponent leaves each gear. */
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

  /** One frame. Until the launch only the player's engine does something. */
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
    // The player first: who crosses the line together with the opponent has won.
    for (const racer of [user, enemy]) if (racer.progress >= 1 && !racer.hasFinished) this.finish(racer);
    this.time += 100 * seconds;
  }

  /** The light is green. */
  launch(): void {
    if (this.clockIsOn) return;
    this.clockIsOn = true;
    const { user, enemy, random } = this;
    // Whoever still holds the pedal has the wheels under control, unless the engine roars.
    user.launch(this.rules.launchWindow, this.accPedalIsDown ? user.overMark : 1, 0.2);
    enemy.revs = enemy.machine.revMeterRot + 0.2 * random() - 0.1;
    enemy.launch(ENEMY_LAUNCH_WINDOW, 1, 0);
    this.events.launched(user.gearAccuracy === 0.1);
  }

  /** The player changes gear; too early, in the top gear and past the line nothing happens. */
  changeGear(): boolean {
    return this.user.canChangeGear && this.shiftUp();
  }

  /** The same however low the revs are. */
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

  /** The player's nitro, once a race. */
  fireNitro(): boolean {
    const { user } = this;
    if (!this.clockIsOn || user.boostTriggered || user.machine.nitro <= 0) return false;
    user.fireNitro();
    this.events.firedNitro(user);
    return true;
  }

  /** Takes the time at the line; once for each. */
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
