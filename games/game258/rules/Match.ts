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
/** Half the length of a paddle, and its distance from its goal line. */
const STICK_HALF = 70;
const STICK_Y = 130;
/** The paddle doesn't move if the pointer is closer than this to the paddle's middle. */
const POINTER_REACH = 15;

/**
 * How often the computer misjudges a ball, from easy to hard, and how far its paddle then stays from the ball, in
 * paddle lengths.
 */
const LAPSES = [0.2, 0.05, 0];
const LAPSE = 0.8;

/** The player's choice in the menus. Scripts of the page can change it at any time. */
interface MatchChoice {
  s_b2Players: boolean;
}

interface MatchParts {
  settings: Settings;
  choice: MatchChoice;
  random: Random;
  /** Timers that continue while the match is paused. */
  timers: Tweens;
}

/**
 * The rules of a match: kick-offs, balls, paddles and goals. Scripts of the page use these names. Subclasses add the
 * pictures and the sounds.
 */
export abstract class Match {
  _iPlayer1Points = 0;
  _iPlayer2Points = 0;
  _iScore = 0;
  _bPaused = true;
  /** Whether players and computer can steer. */
  _bInputUpdate = false;
  _bGoalCheck = true;
  /** Whether the match waits for a kick-off. */
  _bBallSpin = true;
  /** Whether the space bar can kick off. */
  _bStartGame = true;
  _aBall: Ball[] = [];
  /** The paddles of player 1 and player 2. */
  _aPlayersStick: Stick[] = [];
  readonly _aFieldEdgesBall: CEdgeModel[];
  /** The speed that the next hit by a paddle gives a ball. It grows with each hit. */
  _iProgressiveBallVelocity: number;
  /** The x of the pointer while it steers, otherwise null. */
  _iXGlobalMouse: number | null = null;
  // Keys or touches that are down: left and right of player 1, then left and right of player 2.
  _bUP1 = false;
  _bDOWN1 = false;
  _bUP2 = false;
  _bDOWN2 = false;
  /** The index of the ball that the computer follows. */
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
    // The order is that of VERTICAL_LINE_LEFT and VERTICAL_LINE_RIGHT. Both edges face the pitch.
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
        // In a match of two players, both paddles are equally fast.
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

  /** The kick-off: a ball leaves the middle in one of the four diagonal directions. */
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

  /** Called once per tick. */
  protected advance(elapsed: number): void {
    if (this._bPaused) return;
    for (let i = 0; i < this.settings.PHYSICS_ITERATIONS; i++) for (const ball of [...this._aBall]) this.moveBall(ball);
    for (const ball of this._aBall) ball.updateSpritePosition();
    this.ballsMoved(elapsed);
    for (const stick of this._aPlayersStick) stick.update(elapsed);
    if (this._bInputUpdate) this.steer();
    if (this._bGoalCheck) this.goalCheck();
  }

  /** Moves a ball by one sub-step. */
  protected moveBall(ball: Ball): void {
    ball.vPos().addV(ball.vCurForce());
    ball.updateTrajectory();
    this.collideBallWithPlayer(ball, this._aPlayersStick);
    this.collideCircleWithEdges(ball, this._aFieldEdgesBall);
  }

  /** Called before the paddles move. */
  protected ballsMoved(_elapsed: number): void {}

  /** The middle of a paddle sends the ball straight ahead, its left end to the right, and its right end to the left. */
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
        // A super shot doesn't change the speed of ordinary hits.
        if (!isSuper && this._iProgressiveBallVelocity < settings.LIMIT_SPEED)
          this._iProgressiveBallVelocity += settings.PROGRESSIVE_STEP_BALL_VELOCITY;
        this.ballHit(ball, stick);
      }
  }

  collideCircleWithEdges(body: Body, edges: readonly CEdgeModel[]): void {
    if (bounceOffEdges(body.vPos(), body.vCurForce(), body.getRadius(), edges)) this.wallHit(body);
  }

  /** The computer follows the ball with the same moves as a player. */
  AICpu(ball: Ball, stick: Stick): void {
    const model = stick.getEdges()[0]!.getModel();
    const isComing = ball.vCurForce().getY() < 0;
    if (isComing && !this.isBallComing) this.isMisjudged = this.random() < (LAPSES[this.settings.INDEX_DIFFICULT] ?? 0);
    this.isBallComing = isComing;
    if (fixEnemyTremble(ball, model, this.isMisjudged ? LAPSE : undefined)) return;
    if (ball.getX() > model.m_pCenter().getX()) stick.onKeyRight();
    else stick.onKeyLeft();
  }

  /** Checks whether balls have crossed a goal line. */
  goalCheck(): void {
    const { settings } = this;
    for (const ball of [...this._aBall].reverse()) {
      if (ball.checkGoalTop()) this.score(settings.PLAYER_1, ball);
      else if (ball.checkGoalBottom()) this.score(settings.PLAYER_2, ball);
      // After the winning goal the other ball no longer counts.
      if (this._bPaused) return;
    }
  }

  /** Prepares the next kick-off when no ball is left. */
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

/** Whether two bodies overlap at their drawn positions. */
export const areTouching = (a: Body, b: Body): boolean =>
  distanceV2({ x: a.getX(), y: a.getY() }, { x: b.getX(), y: b.getY() }) < a.getRadius() + b.getRadius();
