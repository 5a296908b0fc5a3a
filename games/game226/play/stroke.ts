import type { Game } from '../engine/game.ts';
import type { GameInfo } from '../rules/game-info.ts';
import type { Spot } from '../rules/maths.ts';
import { LEAST } from './aiming.ts';
import type { Cue } from './cue.ts';
import type { GuideView } from './guide.ts';
import type { BallInHand } from './hand.ts';
import type { Markers } from './markers.ts';
import type { PowerBar } from './power-bar.ts';

/** Shortest time of a stroke, in seconds. */
const SHORTEST = 0.1;
const MOST_SIDE = 20;

/** Plays a stroke, from the release of the cue until the ball rolls. */
export class Stroke {
  constructor(
    private readonly game: Game,
    private readonly info: GameInfo,
    private readonly cue: Cue,
    private readonly guide: GuideView,
    private readonly hand: BallInHand,
    private readonly markers: Markers,
    private readonly bar: PowerBar | null,
  ) {}

  /**
   * Runs in each step before a player's shot. It starts the stroke when the player releases the cue, and strikes the
   * ball when the cue's tip reaches it.
   */
  releaseStrike(): void {
    const { info } = this;
    if (info.beginStrike) {
      if (this.cue.touches) this.strikeCueBall();
    } else if (info.settingPower && info.power > LEAST && !this.game.pointer.isDown) {
      info.cueBallInHand = false;
      this.letGo();
    }
  }

  letGo(): void {
    const { info } = this;
    info.beginStrike = true;
    this.markers.hide();
    const seconds = Math.max(SHORTEST, Math.min(0.8, 1 / info.power));
    this.cue.strike(info.power / 400, seconds, 0, this.gone);
    this.bar?.letGo(seconds);
    this.guide.visible = false;
  }

  strikeCueBall(): void {
    const { info, game } = this;
    game.sound.Play('cueHit');
    this.hand.reset();
    this.begin();
    info.cueBall.velocity = info.aimDirectionVector.times(info.power);
    if (info.timerStarted) return;
    info.timerStarted = true;
    info.time = 0;
  }

  /** The computer's stroke. */
  readonly strikeYourBall = (velocity: Spot, screw = 0, english = 0): void => {
    const { info, game, cue } = this;
    this.begin();
    const speed = Math.hypot(velocity.x, velocity.y);
    const side = (-english * speed) / 300;
    Object.assign(info.cueBall, { velocity, screw, english, ySpin: Math.max(-MOST_SIDE, Math.min(MOST_SIDE, side)) });
    game.sound.Play('cueHit', Math.max(0.3, Math.min(1, speed / 6000)));
    cue.strike(info.power / 600, SHORTEST, 1.5, this.gone);
  };

  private begin(): void {
    const { info } = this;
    info.shotRunning = true;
    info.shotReset = info.shotComplete = false;
    info.shotNum++;
  }

  private readonly gone = () => {
    this.info.cueTweenComplete = true;
  };
}
