import type { Body } from '../../../kits/class-per-file-studio/football/Body.ts';
import { CEdge } from '../../../kits/class-per-file-studio/geometry/CEdge.ts';
import type { CEdgeModel } from '../../../kits/class-per-file-studio/geometry/CEdgeModel.ts';
import { CVector2 } from '../../../kits/class-per-file-studio/geometry/CVector2.ts';
import { bounceOffEdges, collideEdgeWithCircle } from '../../../kits/class-per-file-studio/geometry/collisions.ts';
import {
  degreesToRadians,
  distanceV2,
  fixEnemyTremble,
  randomFloatBetween,
  randomSign,
} from '../../../kits/class-per-file-studio/numbers.ts';
import type { Random } from '../../../platform/random.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Ball } from './Ball.ts';
import type { Stick, StickPlan } from './Stick.ts';
import type { Settings } from './settings.ts';

const WALL_LEFT = 172;
const WALL_RIGHT = 948;
const WALL_END = 30;
const WALL_THICKNESS = 5;
/** Half the front of a paddle, and how far in front of its goal line it stands. */
const STICK_HALF = 70;
const STICK_Y = 130;
/** A pointer so near to the paddle's middle leaves it where it is. */
const POINTER_REACH = 15;

/** How often the computer misjudges a ball that comes to it, from easy to hard, and how many of its lengths it is off then. */
const LAPSES = [0.2, 0.05, 0];
const LAPSE = 0.8;

/** Chosen in the menus. The page can change it at any time. */
interface MatchChoice {
  s_b2Players: boolean;
}

interface MatchParts {
  settings: Settings;
  choice: MatchChoice;
  random: Random;
  /** They run on while the match is paused. */
  timers: Tweens;
}

/**
 * A match: kick-offs, balls, paddles and goals. The page sees it by these names. What is seen and heard of it is added by
 * whoever extends it.
 */
export abstract class Match {
  _iPlayer1Points = 0;
  _iPlayer2Points = 0;
  _iScore = 0;
  _bPaused = true;
  /** People and computer steer only then. */
  _bInputUpdate = false;
  _bGoalCheck = true;
  /** A kick-off is awaited. */
  _bBallSpin = true;
  /** The space bar may kick off. */
  _bStartGame = true;
  _aBall: Ball[] = [];
  /** By player. */
  _aPlayersStick: Stick[] = [];
  readonly _aFieldEdgesBall: CEdgeModel[];
  /** What the next hit by a paddle gives a ball: hit by hit it grows. */
  _iProgressiveBallVelocity: number;
  /** Where the pointer is, while it steers. */
  _iXGlobalMouse: number | null = null;
  // Held: player 1 to the left and to the right, and player 2.
  _bUP1 = false;
  _bDOWN1 = false;
  _bUP2 = false;
  _bDOWN2 = false;
  /** The ball that the computer follows. */
  _iNearestBall = 0;

  protected readonly settings: Settings;
  protected readonly choice: MatchChoice;
  protected readonly random: Random;
  protected readonly timers: Tweens;
  private isBallComing = false;
  private isMisjudged = false;

  constructor({ settings, choice, random, timers }: MatchParts) {
    this.settings = settings;
    this.choice = choice;
    this.random = random;
    this.timers = timers;
    const end = settings.CANVAS_HEIGHT - WALL_END;
    // In the order of VERTICAL_LINE_LEFT and VERTICAL_LINE_RIGHT; both face the pitch.
    this._aFieldEdgesBall = [
      new CEdge(WALL_LEFT, end, WALL_LEFT, WALL_END, WALL_THICKNESS).getModel(),
      new CEdge(WALL_RIGHT, WALL_END, WALL_RIGHT, end, WALL_THICKNESS).getModel(),
    ];
    this._iProgressiveBallVelocity = settings.START_PROGRESSIVE_BALL_VELOCITY;
  }

  protected abstract createBall(x: number, y: number, id: string): Ball;
  protected abstract createStick(plan: StickPlan): Stick;
  protected kickedOff(): void {}
  protected ballHit(_ball: Ball, _stick: Stick): void {}
  protected wallHit(_body: Body): void {}
  protected goalScored(_player: number, _points: number, _ball: Ball): void {}
  protected kickOffAwaited(): void {}
  protected matchWon(_winner: number): void {}

  /** Puts both paddles in place. */
  protected createPlayers(): void {
    const { settings, choice } = this;
    const middle = settings.CANVAS_WIDTH / 2;
    const left = settings.EDGEBOARD_X + 102;
    const common = { left, right: settings.CANVAS_WIDTH - left, type: settings.GOALKEEPER };
    const speed = settings.PLAYER_SPEED_STICKS;
    this._aPlayersStick = [
      this.createStick({
        ...common,
        colour: settings.BLUE_STICK,
        from: middle + STICK_HALF,
        to: middle - STICK_HALF,
        y: settings.CANVAS_HEIGHT - STICK_Y,
        speed,
      }),
      this.createStick({
        ...common,
        colour: settings.RED_STICK,
        from: middle - STICK_HALF,
        to: middle + STICK_HALF,
        y: STICK_Y,
        // Two people are equally fast.
        speed: choice.s_b2Players ? speed : settings.CPU_SPEED_STICKS,
      }),
    ];
  }

  setPause(flag: boolean): void {
    this._bPaused = flag;
  }

  setStartGame(flag: boolean): void {
    this._bStartGame = flag;
  }

  /** The kick-off: a ball leaves the middle on one of the four slants. */
  onMouseDown(): void {
    if (!this._bBallSpin) return;
    const { settings, random } = this;
    this._bBallSpin = false;
    this.kickedOff();
    this._iProgressiveBallVelocity = settings.START_PROGRESSIVE_BALL_VELOCITY;
    const ball = this.createBall(settings.CANVAS_WIDTH / 2, settings.CANVAS_HEIGHT / 2, 'ball_0');
    this._aBall.push(ball);
    const draw = () => randomFloatBetween(0.05, 0.1, undefined, random) * randomSign(random);
    const force = ball.vCurForce();
    force.set(draw(), draw());
    force.normalize();
    force.scalarProduct(settings.BALL_START_VELOCITY);
    this._bPaused = false;
    this._bInputUpdate = true;
  }

  /** One tick. */
  protected advance(elapsed: number): void {
    if (this._bPaused) return;
    for (let i = 0; i < this.settings.PHYSICS_ITERATIONS; i++) for (const ball of [...this._aBall]) this.moveBall(ball);
    for (const ball of this._aBall) ball.updateSpritePosition();
    this.ballsMoved(elapsed);
    for (const stick of this._aPlayersStick) stick.update(elapsed);
    if (this._bInputUpdate) this.steer();
    if (this._bGoalCheck) this.goalCheck();
  }

  /** One sub-step of a ball. */
  protected moveBall(ball: Ball): void {
    ball.vPos().addV(ball.vCurForce());
    ball.updateTrajectory();
    this.collideBallWithPlayer(ball, this._aPlayersStick);
    this.collideCircleWithEdges(ball, this._aFieldEdgesBall);
  }

  /** Before the paddles move. */
  protected ballsMoved(_elapsed: number): void {}

  /** The place of the hit chooses the way: from the middle straight ahead, from the ends slanting to the other side. */
  collideBallWithPlayer(ball: Ball, sticks: readonly Stick[]): void {
    const { settings } = this;
    for (const stick of sticks)
      for (const edge of stick.getEdges()) {
        const model = edge.getModel();
        const point = collideEdgeWithCircle(model, ball.vPos(), ball.getRadius())?.closest_point;
        if (!point) continue;
        const color = stick.getColorStick();
        ball.setUserData({ color });
        const middle = model.m_pCenter();
        const aside = point.getX() - middle.getX();
        const ratio = Math.abs(aside) / (model.getLength() / 2);
        const turn = degreesToRadians(settings.MAX_ANGLE_ROOT_COLLISION_BALL_EDGE * ratio);
        const direction = new CVector2();
        direction.setV(model.getNormal());
        direction.rotate(aside > 0 === (color === settings.BLUE_STICK) ? -turn : turn);
        direction.normalize();
        const isSuper = stick.getStrongShotPowerUP();
        direction.scalarProduct(isSuper ? settings.SUPER_SHOT_POWER : this._iProgressiveBallVelocity);
        ball.vCurForce().setV(direction);
        // A super shot leaves the speed of ordinary hits as it was.
        if (!isSuper && this._iProgressiveBallVelocity < settings.LIMIT_SPEED)
          this._iProgressiveBallVelocity += settings.PROGRESSIVE_STEP_BALL_VELOCITY;
        this.ballHit(ball, stick);
      }
  }

  collideCircleWithEdges(body: Body, edges: readonly CEdgeModel[]): void {
    if (bounceOffEdges(body.vPos(), body.vCurForce(), body.getRadius(), edges)) this.wallHit(body);
  }

  /** The computer follows the ball with the same moves as a person. */
  AICpu(ball: Ball, stick: Stick): void {
    const model = stick.getEdges()[0]!.getModel();
    const isComing = ball.vCurForce().getY() < 0;
    if (isComing && !this.isBallComing) this.isMisjudged = this.random() < (LAPSES[this.settings.INDEX_DIFFICULT] ?? 0);
    this.isBallComing = isComing;
    if (fixEnemyTremble(ball, model, this.isMisjudged ? LAPSE : undefined)) return;
    if (ball.getX() > model.m_pCenter().getX()) stick.onKeyRight();
    else stick.onKeyLeft();
  }

  /** Looks whether balls have crossed a goal line. */
  goalCheck(): void {
    const { settings } = this;
    for (const ball of [...this._aBall].reverse()) {
      if (ball.checkGoalTop()) this.score(settings.PLAYER_1, ball);
      else if (ball.checkGoalBottom()) this.score(settings.PLAYER_2, ball);
      // The match is won: what the other ball does counts no more.
      if (this._bPaused) return;
    }
  }

  /** All balls are gone: the next kick-off is awaited. */
  afterGoal(): void {
    this.kickOffAwaited();
    this._bPaused = true;
    for (const stick of this._aPlayersStick) {
      stick.setStrongShotPowerUP(false);
      stick.resetSize();
    }
    this._bBallSpin = true;
    this._bGoalCheck = true;
    this._bInputUpdate = false;
  }

  /** `winner` is the player's index. */
  gameOver(winner: number): void {
    this._bPaused = true;
    if (winner === this.settings.PLAYER_1) this._iScore = 100 * this._iPlayer1Points - 50 * this._iPlayer2Points;
    this.matchWon(winner);
  }

  private score(player: number, ball: Ball): void {
    ball.unload();
    this._aBall = this._aBall.filter((one) => one !== ball);
    const points = player === this.settings.PLAYER_1 ? ++this._iPlayer1Points : ++this._iPlayer2Points;
    this.goalScored(player, points, ball);
    if (points >= this.settings.POINTS_TO_WIN) {
      this.gameOver(player);
      return;
    }
    if (this._aBall.length > 0) return;
    this._bGoalCheck = false;
    this._bInputUpdate = false;
    this.timers.after(this.settings.MS_AFTER_GOAL / 1000, () => this.afterGoal());
  }

  private steer(): void {
    const [one, two] = this._aPlayersStick as [Stick, Stick];
    if (this._iXGlobalMouse !== null) {
      const way = this._iXGlobalMouse - one.getX();
      if (way >= POINTER_REACH) one.onKeyRight();
      else if (way <= -POINTER_REACH) one.onKeyLeft();
    } else {
      if (this._bUP1) one.onKeyLeft();
      if (this._bDOWN1) one.onKeyRight();
    }
    if (this.choice.s_b2Players) {
      if (this._bDOWN2) two.onKeyRight();
      if (this._bUP2) two.onKeyLeft();
    } else this.letComputerPlay(two);
  }

  private letComputerPlay(stick: Stick): void {
    this._aBall.forEach((ball, i) => {
      const followed = this._aBall[this._iNearestBall];
      if (!followed || ball.getY() < followed.getY()) this._iNearestBall = i;
    });
    const followed = this._aBall[this._iNearestBall];
    if (followed) this.AICpu(followed, stick);
  }
}

/** Whether two bodies overlap as they are drawn. */
export const areTouching = (a: Body, b: Body): boolean =>
  distanceV2({ x: a.getX(), y: a.getY() }, { x: b.getX(), y: b.getY() }) < a.getRadius() + b.getRadius();
