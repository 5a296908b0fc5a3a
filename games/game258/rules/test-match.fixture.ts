import type { Random } from '../../../platform/random.ts';
import { Tweens } from '../../../platform/tweens.ts';
import { Ball } from './Ball.ts';
import { BoostedMatch } from './BoostedMatch.ts';
import { Stick, type StickPlan } from './Stick.ts';
import { chooseDifficulty, chooseTwoPlayers, createSettings, readTuning } from './settings.ts';
import { Token } from './Token.ts';
import { PAGE_TUNING, type TuningRecord } from './tuning.ts';

export const TICK = 1000 / 30;
const BALL_RADIUS = 28;
const TOKEN_RADII = [57.5, 65, 47.5, 47.5, 47.5];

interface TestChoice {
  tuning?: Partial<TuningRecord>;
  /** The computer's level. Undefined for a match of two players. */
  level?: number;
  boosted?: boolean;
  random?: Random;
}

/** A match without a screen. `log` contains its events. */
export class TestMatch extends BoostedMatch {
  readonly log: string[] = [];

  constructor({ tuning, level, boosted = false, random = Math.random }: TestChoice = {}) {
    const settings = createSettings();
    readTuning(settings, { ...PAGE_TUNING, ...tuning });
    if (level === undefined) chooseTwoPlayers(settings);
    else chooseDifficulty(settings, level);
    settings.ADVANCED_MODE = boosted;
    super({ settings, choice: { s_b2Players: level === undefined }, random, timers: new Tweens() });
    this.createPlayers();
  }

  /** Continues the match for this many milliseconds, or until `until` returns true. */
  play(milliseconds: number, until = () => false): void {
    for (let time = 0; time < milliseconds - 1 && !until(); time += TICK) {
      this.advance(TICK);
      this.timers.advance(TICK / 1000);
    }
  }

  /** Puts the first ball in this place, with this speed. */
  send(x: number, y: number, forceX: number, forceY: number): Ball {
    if (this._bBallSpin) this.onMouseDown();
    const ball = this._aBall[0]!;
    ball.vPos().set(x, y);
    ball.vCurForce().set(forceX, forceY);
    ball.updateSpritePosition();
    return ball;
  }

  /** Puts a power-up on the pitch. */
  lay(kind: number, x: number, y: number): Token {
    this._oPowerUP = this.createToken(x, y, kind);
    return this._oPowerUP;
  }

  get rules() {
    return this.settings;
  }

  protected createBall(x: number, y: number, id: string): Ball {
    return new Ball(this.settings, x, y, BALL_RADIUS, id);
  }
  protected createStick(plan: StickPlan): Stick {
    return new Stick(this.settings, plan);
  }
  protected createToken(x: number, y: number, kind: number): Token {
    this.log.push(`token ${kind}`);
    return new Token(x, y, TOKEN_RADII[kind]!, kind);
  }
  protected override ballHit(): void {
    this.log.push('hit');
  }
  protected override wallHit(): void {
    this.log.push('wall');
  }
  protected override goalScored(player: number, points: number): void {
    this.log.push(`goal ${player} ${points}`);
  }
  protected override kickOffAwaited(): void {
    this.log.push('awaited');
  }
  protected override matchWon(winner: number): void {
    this.log.push(`won ${winner} ${this._iScore}`);
  }
  protected override powerUpTaken(kind: number, placement: number): void {
    this.log.push(`taken ${kind} ${placement}`);
  }
}
