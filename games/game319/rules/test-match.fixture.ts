import { type Vec3, vec } from '../../../kits/class-per-file-studio/ball-3d/vectors.ts';
import type { Random } from '../../../platform/random.ts';
import { texts } from '../texts.ts';
import { type Hud, Match } from './Match.ts';
import { noScores, type Progress } from './progress.ts';
import { createSettings, readTuning, useTickRate, velocityBall } from './settings.ts';
import { PAGE_TUNING } from './tuning.ts';

const RUN_UP = 1.5;

interface TestChoice {
  level?: number;
  random?: Random;
  rate?: number;
  /** With slower shots, as on phones. */
  mobile?: boolean;
  progress?: Progress;
}

/** A match without a screen. It records its events in `log`, and the run-up takes as long as in the game. */
export class TestMatch extends Match {
  readonly log: string[] = [];
  /** Seconds until the striker kicks. */
  private untilKick = 0;

  constructor({ level = 0, random = Math.random, rate = 60, mobile = false, progress }: TestChoice = {}) {
    const settings = createSettings();
    useTickRate(settings, rate);
    readTuning(settings, PAGE_TUNING);
    if (mobile) {
      settings.BALL_VELOCITY_MULTIPLIER = 0.8;
      velocityBall(settings);
    }
    super({ settings, texts, level, random, progress: progress ?? { s_iLastLevel: 1, s_aScores: noScores() } });
    this.pause(true);
    this.pause(false);
    this.startOpponentShot();
  }

  get rules() {
    return this.settings;
  }

  get isOver(): boolean {
    return this._iGameState === this.settings.STATE_FINISH;
  }

  /** Plays for this many seconds, or until the condition is true. */
  play(seconds: number, until = () => false): void {
    const tick = this.settings.FPS_TIME;
    for (let time = 0; time < seconds - tick / 2 && !until(); time += tick) {
      if (this._iGameState === this.settings.STATE_PLAY && this.untilKick > 0) {
        this.untilKick -= tick;
        if (this.untilKick <= 0) this.addImpulseToBall();
      }
      this.update();
    }
  }

  reach(x: number, z: number): void {
    this._oScenario.getHandKeeperBody().position = vec(x, 36, z);
  }

  /** Waits for the next shot, and puts its ball close to the gloves, at this x and z. */
  shootAt(x: number, z: number): void {
    this.play(9, () => this._bLaunched);
    const ball = this._oScenario.ballBody();
    ball.position = vec(x, 42, z);
    ball.velocity = vec(0, -120, 0);
  }

  /** Plays a shot that the gloves catch (`isPerfect`) or only block. */
  save(isPerfect = false): void {
    this.reach(0, 0);
    this.shootAt(isPerfect ? 0 : 1.2, 0);
    this.count();
  }

  concede(): void {
    this.reach(0, 90);
    this.shootAt(0, 0);
    this.count();
  }

  /** Plays until the shot is counted. */
  count(): void {
    const launch = this._iLaunch;
    this.play(9, () => this._iLaunch > launch || this.isOver);
  }

  get ball(): Vec3 {
    return this._oScenario.ballBody().position;
  }

  hear(sound: string, volume: number): void {
    this.log.push(`${sound} ${volume}`);
  }
  goalAnimation(): void {
    this.log.push('net');
  }
  protected hud(): Hud {
    const note =
      (name: string) =>
      (...values: unknown[]) =>
        this.log.push(
          [name, ...values.map((value) => (typeof value === 'object' ? JSON.stringify(value) : value))].join(' '),
        );
    return {
      refreshBallSaved: note('saved'),
      refreshLaunch: note('kick'),
      refreshMatchNum: note('match'),
      createAnimText: note('text'),
      createWinPanel: note('won'),
      createLosePanel: note('lost'),
    };
  }
  protected runUp(): void {
    this.untilKick = RUN_UP;
  }
  protected setMoving(): void {}
  protected setGloves(state: string): void {
    this.log.push(`gloves ${state}`);
  }
  protected fadeBall(): void {}
  protected ballPut(): void {}
  protected progressMade(): void {
    this.log.push('stored');
  }
  protected tell(event: string, values: readonly unknown[] = []): void {
    this.log.push([event, ...values].join(' '));
  }
}
