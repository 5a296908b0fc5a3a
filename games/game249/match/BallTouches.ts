import type { Body } from 'planck';
import type { SoundName } from '../root/SoundManager.ts';
import { getAngleRad } from '../rules/maths.ts';

/** Frames until another header counts. */
const HEADER_PAUSE = 50;
const SMOKE_PAUSE = 10;
const NOBODY = -1;

interface Touched {
  ball(): Body;
  head(player: number): Body;
  leg(player: number): Body;
  /** Whether a goal has been scored or the match is over. */
  celebrates(): boolean;
  playSound(name: SoundName, speed?: number): void;
  /** Shows smoke after a hard hit. */
  smoke(x: number, y: number): void;
  ready(): void;
}

/** Remembers who touched the ball last, and counts headers. Enough headers in a row make the next kick a power shot. */
export class BallTouches {
  headerPower = 0;
  /** Headers in a row that make the next kick a power shot. */
  headerMax = 3;
  lastPlayerContact = NOBODY;
  /** Whether the ball has touched something. */
  BALL_LANDED = false;
  /** Whether a power shot begins after this frame's physics. */
  POWER_BALL = false;
  /** Direction of the power shot. */
  powerAngle = 0;
  headerTimer = 0;
  ballSmokeTimer = 0;

  constructor(private readonly match: Touched) {}

  /** Runs one frame. */
  update(): void {
    this.headerTimer--;
    this.ballSmokeTimer--;
  }

  ballHitSomething(kind: string, index: string): void {
    const { match } = this;
    this.BALL_LANDED = true;
    const ball = match.ball();
    const { x: vx, y: vy } = ball.getLinearVelocity();
    if (Math.abs(vx) <= 2 && Math.abs(vy) <= 2) return;
    const speed = Math.hypot(vx, vy);
    const { x, y } = ball.getPosition();
    if (this.ballSmokeTimer < 0 && speed > 100) {
      this.ballSmokeTimer = SMOKE_PAUSE;
      match.smoke(x, y);
    }
    if (kind === 'PLAY') {
      match.playSound('sndKicked', speed);
      this.header(Number(index), y < match.head(Number(index)).getPosition().y);
    } else if (kind === 'RACK') {
      match.playSound('sndKicked', speed);
      this.kick(Number(index), x, y);
    } else if (kind === 'GROU') this.headerPower = 0;
    else if (kind === 'POST' && speed > 5) match.playSound('sndPost', speed);
  }

  private header(player: number, above: boolean): void {
    if (player !== this.lastPlayerContact) this.headerPower = above ? 1 : 0;
    else if (above && this.headerTimer < 1) {
      this.headerPower = Math.min(this.headerPower + 1, this.headerMax);
      this.headerTimer = HEADER_PAUSE;
      if (this.headerPower === this.headerMax) this.match.ready();
    } else this.headerPower = 0;
    this.lastPlayerContact = player;
  }

  private kick(player: number, x: number, y: number): void {
    this.lastPlayerContact = player;
    if (this.headerPower !== this.headerMax || this.match.celebrates()) return;
    this.POWER_BALL = true;
    this.headerPower = 0;
    const leg = this.match.leg(player).getPosition();
    this.powerAngle = getAngleRad(leg.x, leg.y, x, y);
  }
}
