import { quad } from '../../../platform/ease.ts';
import { clamp } from '../../../platform/numbers.ts';
import { wholeBetween } from '../../../platform/random.ts';
import type { HitRecord, Match, Side } from './match.ts';
import { liftedY, project, scaleAt, screenXAt } from './projection.ts';
import { Trail, type TrailPoint } from './trail.ts';

const GRAVITY = 3800;
/** Radians per second by which a ball with full spin turns. */
const FULL_TURNING = 25;
/** A bat hits the ball inside a square around the bat. This is half the side of that square in pixels, at scale 1. */
const REACH = { serve: 80, user: 82, enemy: 70 };
/** Height at which a falling ball is out. The table is at height 0. */
const FALLEN = -200;
/** Pixels below the screen at which no bat can reach the ball any more. */
const OUT_OF_REACH = 200;
/** Shots faster than this sound like a smash. */
const SMASH = 0.52;

const other = (side: Side): Side => (side === 'user' ? 'enemy' : 'user');

/**
 * The ball of a match. `tablePosX` goes from -1 at the left edge of the table to 1 at the right. `tablePosY` goes from
 * 0 at the computer's end to 1 at the player's. `height` is the height above the table.
 */
export class Ball {
  tablePosX = 0;
  tablePosY = 0.5;
  height = 0;
  /** Vertical speed, positive downwards. */
  heightInc = 0;
  tableVX = 0;
  tableVY = 0;
  spin = 0;
  /** Sideways speed that the spin has added. */
  spinInc = 0;
  /** How far the spin has turned the ball, in radians. */
  rotation = 0;
  /** From 0.3, slow and high, to 0.6, fast and flat. */
  speed = 0.45;
  /** The side that hit the ball last, or that serves next. */
  lastHit: Side = 'user';
  /** 0: waits for the serve, 1: the serve is in flight, 2: rally. */
  servingState: 0 | 1 | 2 = 0;
  /** Bounces since the last hit. */
  bounceNum = 0;
  /** 1: the player's shot has bounced on the player's own half and rolls towards the net. 2: it has hit the net. */
  ballShortState: 0 | 1 | 2 = 0;
  /** The player's shot has passed the computer's end. From now on the ball moves in screen pixels. */
  offTable = false;
  /** The ball fell below the table beside the left or right edge. */
  offSide = false;
  offTableVX = 0;
  offTableVY = 0;
  bounceX = 0;
  bounceY = 0;
  targBounceX = 0;
  targBounceY = 0;
  /** Whether the player can serve now. */
  canHit = false;
  /** Seconds since the player became able to serve. */
  waited = 0;
  /** Whether the player serves the current point. */
  serveFlip = true;
  /** Goes from 0 to 1 while the ball slides to the place of the serve. */
  servePosInc = 0;
  x = 0;
  y = 0;
  scale = 0;
  /** Where a bat last hit the ball on the screen. `light` is the flash there, which fades from 1 to 0. */
  readonly hitPoint = { x: 0, y: 0, scale: 0, light: 0 };
  private readonly trail = new Trail();

  constructor(private readonly match: Match) {
    this.resetServe('user');
  }

  /** The last places at which the ball was drawn, the oldest first. */
  get aTrailPoints(): readonly TrailPoint[] {
    return this.trail.points;
  }

  /** Screen y at which the ball is drawn, including its height. */
  get drawnY(): number {
    return liftedY(this, this.height);
  }

  resetServe(server: Side): void {
    const { enemyBat, tableTop, tweens } = this.match;
    this.servingState = 0;
    this.canHit = false;
    enemyBat.resetToCentre();
    tableTop.tweenToPos(0, 1, this.speed, this.lastHit, this.spin);
    this.lastHit = server;
    this.match.rallyHits = 0;
    this.bounceNum = 0;
    this.ballShortState = 0;
    this.offTable = false;
    this.offSide = false;
    this.tablePosX = 0;
    this.tablePosY = server === 'user' ? 0.9 : 0.2;
    this.height = server === 'user' ? 25 : 15;
    this.heightInc = 0;
    this.tableVX = 0;
    this.tableVY = 0;
    this.trail.clear();
    this.servePosInc = 0;
    tweens.to(this, { servePosInc: 1 }, 0.5, {
      ease: quad.out,
      done: () => {
        this.canHit = true;
      },
    });
  }

  enemyServe(): void {
    this.setBouncePoint(this.match.enemyBat.getHitData());
  }

  /** Starts a shot by the side that `lastHit` names. */
  setBouncePoint(hit: HitRecord): void {
    const { enemyBat, tableTop, tweens } = this.match;
    Object.assign(this.hitPoint, { x: this.x, y: this.drawnY, scale: this.scale, light: 1 });
    tweens.to(this.hitPoint, { light: 0 }, 0.15);
    const isUser = this.lastHit === 'user';
    this.spin = hit.spin;
    this.spinInc = 0;
    this.targBounceX = hit.x;
    this.targBounceY = hit.y;
    this.speed = hit.speed;
    this.waited = 0;
    if (!isUser) tableTop.tweenToPos(hit.x, hit.y, hit.speed, 'enemy', hit.spin);

    const launch = (6 * this.height - 2400) * (0.8 - hit.speed);
    if (this.servingState === 0) {
      // A serve bounces on the server's own half first.
      this.servingState = 1;
      this.heightInc = -launch * 1.2;
      this.speed = (hit.speed - 0.3) / (isUser ? 6 : 4) + 0.3;
    } else {
      this.heightInc = launch;
    }

    if (isUser) {
      tableTop.tweenToPos(0, 1, this.speed, 'user', this.spin);
      enemyBat.setBouncePos(hit.x, hit.y, this.spin);
    }
    const seconds = 1.1 * (1 - this.speed);
    this.tableVX = (hit.x - this.tablePosX) / seconds;
    this.tableVY = (hit.y - this.tablePosY) / seconds;
  }

  update(delta: number): void {
    if (this.servingState === 0) {
      this.waitForServe(delta);
      return;
    }
    this.fly(delta);
    this.meetNet();
    this.meetTable();
    if ((this.offTable || this.offSide) && this.height <= FALLEN) {
      this.endPoint(this.wasGood() ? this.lastHit : other(this.lastHit));
      return;
    }
    this.place(delta);
    if (this.isPastPlayer()) {
      this.endPoint(this.wasGood() || this.ballShortState > 0 ? 'enemy' : 'user');
      return;
    }
    if (this.canBeReturnedBy('user') && this.isWithin(this.match.userBat, REACH.user)) this.returnBy('user');
    if (this.canBeReturnedBy('enemy') && this.isWithin(this.match.enemyBat, REACH.enemy)) this.returnBy('enemy');
  }

  /** The ball waits in front of the server. If the player serves, it follows the bat sideways. */
  private waitForServe(delta: number): void {
    const { view, tableTop, userBat } = this.match;
    const isUser = this.lastHit === 'user';
    this.tablePosX = isUser ? clamp((userBat.x - view.width / 2) / 300, -0.95, 0.95) : 0;
    const away = 1 - this.servePosInc;
    this.y = project(this.tablePosX, this.tablePosY, view, tableTop).y + 100 * away;
    this.x = screenXAt(this.tablePosX, this.y, view, tableTop) - 500 * away;
    this.scale = scaleAt(this.y, view);

    if (!isUser || !this.canHit) return;
    this.waited += delta;
    if (!this.isWithin(userBat, REACH.serve)) return;
    const hit = userBat.getHitData(this.tablePosX);
    // Only an upward movement of the bat serves.
    if (hit.y >= 0.4) return;
    this.bounceNum = 0;
    this.setBouncePoint(hit);
  }

  private fly(delta: number): void {
    this.rotation += FULL_TURNING * this.spin * delta;
    if (!this.offTable) {
      // The sideways speed grows faster the farther the ball is from the side that hit it.
      this.spinInc +=
        this.lastHit === 'user'
          ? (2.5 * this.spin) ** 3 * delta * (1 - this.tablePosY)
          : (2 * this.spin) ** 3 * delta * this.tablePosY;
      const most = this.lastHit === 'user' ? 3 : 2;
      this.spinInc = clamp(this.spinInc, -most, most);
      this.tablePosX += (this.tableVX + this.spinInc) * delta;
      this.tablePosY += this.tableVY * delta;
      if (this.lastHit === 'user' && this.tablePosY < 0) this.leaveTable();
    }
    this.heightInc += GRAVITY * delta;
    this.height -= this.heightInc * this.speed * delta;
  }

  /** Behind the computer's end the ball keeps its direction on the screen and slows down. */
  private leaveTable(): void {
    const { enemyBat, tweens } = this.match;
    const oldest = this.aTrailPoints[0] ?? this;
    this.offTable = true;
    this.offTableVX = 10 * (this.x - oldest.x);
    this.offTableVY = 10 * (this.y - oldest.y);
    tweens.to(this, { offTableVX: 0, offTableVY: 0 }, 2, { ease: quad.out });
    enemyBat.flail();
  }

  private meetNet(): void {
    if (this.ballShortState !== 1 || this.tablePosY > 0.5) return;
    this.match.playSound('hitNet');
    this.tableVY *= -0.5;
    this.tableVX *= 0.5;
    this.ballShortState = 2;
    this.heightInc *= 0.2;
  }

  private meetTable(): void {
    const { random, playSound, tableTop } = this.match;
    if (this.height > 0) return;
    const across = Math.abs(this.tablePosX);
    if (across < 1 && this.tablePosY > 0 && this.tablePosY < 1 && !this.offSide) {
      this.height = 0;
      this.heightInc *= -0.85;
      if (this.ballShortState === 0) playSound(`bounce${wholeBetween(random, 0, 5)}`);
      // A ball that goes into the net, or comes back from it, rolls in small hops.
      else this.height = -3;
      this.bounceNum += 1;
      this.bounceX = this.tablePosX;
      this.bounceY = this.tablePosY;
      tableTop.bounce();
      if (this.tablePosY > 0.5 && this.lastHit === 'user' && this.servingState === 2) {
        this.spin = 0;
        this.ballShortState = 1;
      }
    } else if (across > 1 && !this.offTable && this.tablePosY < 1) {
      this.offSide = true;
    }
  }

  private place(delta: number): void {
    const { view, tableTop } = this.match;
    if (this.offTable) {
      this.x += this.offTableVX * delta;
      this.y += this.offTableVY * delta;
      this.scale = scaleAt(this.y, view);
    } else {
      Object.assign(this, project(this.tablePosX, this.tablePosY, view, tableTop));
    }
    this.trail.add(this, delta);
  }

  /** Whether the player can't reach the ball any more, because it is past the lower edge of the screen. */
  private isPastPlayer(): boolean {
    const bottom = this.match.view.height;
    return this.y > bottom || (this.tablePosY > 1 && this.drawnY > bottom + OUT_OF_REACH);
  }

  /** Whether the last shot was valid. A serve must also have bounced on the other half. */
  private wasGood(): boolean {
    if (this.bounceNum === 0 || this.ballShortState > 0) return false;
    return this.servingState !== 1 || this.bounceY > 0.5 === (this.lastHit === 'enemy');
  }

  private canBeReturnedBy(side: Side): boolean {
    if (this.lastHit === side || this.bounceNum !== (this.servingState === 1 ? 2 : 1)) return false;
    return side === 'user' ? this.tablePosY > 0.5 : this.tablePosY > 0 && this.tablePosY < 0.5;
  }

  private isWithin(bat: { x: number; y: number; scale: number }, reach: number): boolean {
    const most = reach * bat.scale;
    return Math.abs(bat.x - this.x) < most && Math.abs(bat.y - this.drawnY) < most;
  }

  private returnBy(side: Side): void {
    const { random, playSound, userBat, enemyBat } = this.match;
    const take = wholeBetween(random, 0, 5);
    this.match.rallyHits += 1;
    this.servingState = 2;
    this.bounceNum = 0;
    this.lastHit = side;
    const hit = side === 'user' ? userBat.getHitData(this.tablePosX) : enemyBat.getHitData();
    // Harder shots are louder, and the hardest have their own sound.
    playSound(hit.speed > SMASH ? 'smash' : `hit${take}`, { volume: clamp(0.65 + 1.8 * (hit.speed - 0.3), 0.65, 1) });
    this.setBouncePoint(hit);
  }

  /**
   * Counts the point and starts the next one. The serve changes every two points, and after each point from 10-10 on.
   */
  private endPoint(winner: Side): void {
    this.match.updateScore(winner);
    const { userScore, enemyScore } = this.match.game;
    if ((userScore + enemyScore) % 2 === 0 || (userScore >= 10 && enemyScore >= 10)) this.serveFlip = !this.serveFlip;
    this.resetServe(this.serveFlip ? 'user' : 'enemy');
  }
}
