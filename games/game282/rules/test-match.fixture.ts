import type { Random } from '../../../platform/random.ts';
import { Tweens } from '../../../platform/tweens.ts';
import { Ball } from './Ball.ts';
import { Match, type Side } from './Match.ts';
import { Stick, type StickPlan } from './Stick.ts';
import { chooseFriendly, createSettings, readTuning } from './settings.ts';
import { type Level, PAGE_TUNING } from './tuning.ts';

export const TICK = 1 / 30;
const BALL_RADIUS = 23;

interface TestChoice {
  /** The computer's level. Undefined for a friendly match of two players. */
  level?: Level;
  isFriendly?: boolean;
  random?: Random;
}

/** A match without a screen. `log` contains its events. */
export class TestMatch extends Match {
  readonly log: string[] = [];

  constructor({ level, isFriendly = false, random = Math.random }: TestChoice = {}) {
    const settings = createSettings();
    readTuning(settings, PAGE_TUNING);
    chooseFriendly(settings);
    if (level) {
      settings.POINTS_TO_WIN = level.points_to_win;
      settings.CPU_SPEED_STICKS = level.cpu_speed_sticks;
    }
    super({ settings, choice: { s_b2Players: !level, s_bFriendly: isFriendly }, random, timers: new Tweens() });
    this.createPlayers();
  }

  /** Continues the match for this many seconds, or until `until` returns true. */
  play(seconds: number, until = () => false): void {
    for (let time = 0; time < seconds - TICK / 2 && !until(); time += TICK) {
      this.update();
      this.timers.advance(TICK);
    }
  }

  /** Puts the ball in this place, with this speed. */
  send(x: number, y: number, forceX: number, forceY: number): Ball {
    if (this._bBallSpin) this.onMouseDown();
    const ball = this._oBall;
    ball.vPos().set(x, y);
    ball.vCurForce().set(forceX, forceY);
    ball.updateSpritePosition();
    return ball;
  }

  get rules() {
    return this.settings;
  }

  protected createBall(x: number, y: number): Ball {
    return new Ball(this.settings, x, y, BALL_RADIUS);
  }
  protected createStick(plan: StickPlan, speed: number): Stick {
    return new Stick(this.settings, plan, speed);
  }
  protected override ballHit(): void {
    this.log.push('hit');
  }
  protected override wallHit(): void {
    this.log.push('wall');
  }
  protected override goalScored(side: Side): void {
    this.log.push(`goal ${side}`);
  }
  protected override kickOffAwaited(): void {
    this.log.push('awaited');
  }
  protected override matchWon(winner: Side): void {
    this.log.push(`won ${winner}`);
  }
  protected override matchOver(winner: Side): void {
    this.log.push(`over ${winner} ${this._iScore}`);
  }
}
