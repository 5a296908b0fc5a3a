import type { Random } from '../../../platform/random.ts';
import { Tweens } from '../../../platform/tweens.ts';
import { Match } from './Match.ts';
import { Scope } from './Scope.ts';
import { Shooter } from './Shooter.ts';
import { Skeet, type SkeetPlan } from './Skeet.ts';
import { createSettings } from './settings.ts';
import { course } from './shots.ts';

const TICK = 1000 / 30;
/** Seconds from "READY" to "PULL". */
const CALLS = 1.5;

/** A game without a screen. It records its events in `log`. */
export class TestMatch extends Match {
  readonly log: string[] = [];

  constructor({ random = () => 0.5, isMobile = false }: { random?: Random; isMobile?: boolean } = {}) {
    super({ settings: createSettings(), course, isMobile, random, timers: new Tweens() });
    this._oScope = new Scope(this.settings);
    this._oPlayer = new TestShooter(this.settings, this);
    this.beginNewRound();
  }

  get rules() {
    return this.settings;
  }

  get isOver(): boolean {
    return this.log[this.log.length - 1] === 'over';
  }

  /** Plays for this many seconds, or until the condition is true. */
  play(seconds: number, until = () => false): void {
    for (let time = 0; time < seconds && !until(); time += TICK / 1000) {
      this.tick(TICK);
      this.timers.advance(TICK / 1000);
    }
  }

  /** Plays until targets can be shot. */
  toShooting(): void {
    this.play(20, () => this._bStartShoot);
  }

  protected createSkeet(plan: SkeetPlan): Skeet {
    return new TestSkeet(this, plan);
  }
  protected callTargets(): void {
    this.timers.after(CALLS, () => this.startStage());
  }
  protected gameOver(): void {
    this.log.push('over');
  }
  protected override launched(index: number): void {
    this.log.push(`launch ${index}`);
  }
  protected override scored(points: number): void {
    this.log.push(`+${points}`);
  }
  protected override targetEnded(row: number, result: number): void {
    this.log.push(`${result ? 'hit' : 'gone'} ${row}`);
  }
  protected override bothHit(): void {
    this.log.push('both');
  }
}

class TestSkeet extends Skeet {
  constructor(
    private readonly match: TestMatch,
    plan: SkeetPlan,
  ) {
    super(createSettings(), plan, match.timers);
  }
  protected override ended(result: number): void {
    this.match.endStage(this._iIndex, result);
  }
}

class TestShooter extends Shooter {
  constructor(
    settings: ReturnType<typeof createSettings>,
    private readonly match: TestMatch,
  ) {
    super(settings);
  }
  protected override ready(): void {
    this.match.playerReadyToShot();
  }
  protected override reloading(): void {
    this.match.log.push('reload');
  }
}
