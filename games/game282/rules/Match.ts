import { CEdge } from '../../../kits/class-per-file-studio/geometry/CEdge.ts';
import type { CEdgeModel } from '../../../kits/class-per-file-studio/geometry/CEdgeModel.ts';
import { CVector2 } from '../../../kits/class-per-file-studio/geometry/CVector2.ts';
import { bounceOffEdges, collideEdgeWithCircle } from '../../../kits/class-per-file-studio/geometry/collisions.ts';
import {
  degreesToRadians,
  fixEnemyTremble,
  getNearestNumber,
  randomFloatBetween,
  randomSign,
} from '../../../kits/class-per-file-studio/numbers.ts';
import type { Random } from '../../../platform/random.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Ball } from './Ball.ts';
import type { Stick, StickPlan } from './Stick.ts';
import type { Settings } from './settings.ts';
import { BLUE_STICKS, RED_STICKS } from './sticks.ts';

const KICK_OFF = { x: 960, y: 770 };
const MIDDLE = { x: 960, y: 506 };
/** A goal counts when the middle of the ball is beyond one of these lines. */
const GOAL_LINE = { left: 299, right: 1618 };
/** The walls, in the order of `HORIZONTAL_LINE_UP` and the next ids in the settings. Each wall faces the field. */
const WALLS = [
  [309, 210, 1608, 210],
  [1608, 798, 309, 798],
  [309, 360, 309, 210],
  [309, 799, 309, 639],
  [1608, 210, 1608, 360],
  [1608, 639, 1608, 799],
] as const;

/** Speed that the end of a figure gives the ball, in pixels per tick. The middle gives twice this speed. */
const KICK = 23;
const MOST_TURN = 30;
const JITTER = 0.1;
const DAMPING = 0.99;
const SLOW = 0.4;
const BIG_BALL = { scale: 1.4, seconds: 0.4 };
/** Seconds until the ball lands on the table after a kick-off. It sounds like a hit on a wall. */
const FIRST_TOUCH = 0.25;
const AFTER_BLUE_GOAL = 2;
/** With this speed of its rods, the computer plays as well as it can. */
const BEST_SPEED = 12;
/**
 * The computer's skill in a friendly match, from 0 to 1. It doesn't depend on the rods' speed. It is low, because many
 * players begin with such a match.
 */
const FRIENDLY_SKILL = 0.4;
/**
 * The computer goes for a ball that no figure has touched for this many seconds. Otherwise the ball could stay between
 * two rods.
 */
const PATIENCE = 3;
/** After this many seconds without a key, the computer plays its best: players who only watch shouldn't win. */
const HANDS_OFF = 3;

export const BLUE = 0;
const RED = 1;
export type Side = typeof BLUE | typeof RED;

/** The player's choice in the menus. Scripts of the page can change it at any time. */
interface MatchChoice {
  s_b2Players: boolean;
  s_bFriendly: boolean;
}

interface MatchParts {
  settings: Settings;
  choice: MatchChoice;
  random: Random;
  /** Timers that continue while the match is paused. */
  timers: Tweens;
}

/**
 * The rules of a match: kick-offs, ball, rods and goals. Scripts of the page use these names. Subclasses add the
 * pictures and the sounds.
 */
export abstract class Match {
  _iPlayer1Points = 0;
  _iPlayer2Points = 0;
  _iScore = 0;
  _bPaused = false;
  /** Whether players and computer can steer. */
  _bInputUpdate = false;
  _bGoalCheck = true;
  /** Whether the ball gets slower. */
  _bScalarProduct = true;
  /** Whether the match waits for a kick-off. */
  _bBallSpin = true;
  // Keys or buttons that are down: up and down of player 1, then up and down of player 2.
  _bUP1 = false;
  _bDOWN1 = false;
  _bUP2 = false;
  _bDOWN2 = false;
  _oBall!: Ball;
  /** The blue and the red rods, each from the goalkeeper to the strikers. */
  _aPlayer1Stick: Stick[] = [];
  _aPlayer2Stick: Stick[] = [];
  /** The rods that can reach the ball in the left half of the table, and in the right half. */
  _aHalfLeftSticks: Stick[] = [];
  _aHalfRightSticks: Stick[] = [];
  readonly _aFieldEdgesBall: CEdgeModel[] = WALLS.map(([x1, y1, x2, y2]) => new CEdge(x1, y1, x2, y2).getModel());
  readonly _aHalfUpEdges: CEdgeModel[];
  readonly _aHalfDownEdges: CEdgeModel[];
  readonly _aPositionXCpu = RED_STICKS.map(({ x }) => x);

  protected readonly settings: Settings;
  protected readonly choice: MatchChoice;
  protected readonly timers: Tweens;
  private readonly random: Random;
  /** Seconds since a figure touched the ball. */
  private untouched = 0;
  /** Seconds since player 1 steered the rods. */
  private idle = 0;

  constructor({ settings, choice, random, timers }: MatchParts) {
    this.settings = settings;
    this.choice = choice;
    this.random = random;
    this.timers = timers;
    const walls = (...ids: number[]) => ids.map((id) => this._aFieldEdgesBall[id]!);
    this._aHalfUpEdges = walls(
      settings.HORIZONTAL_LINE_UP,
      settings.VERTICAL_LINE_LEFT_UP,
      settings.VERTICAL_LINE_RIGHT_UP,
    );
    this._aHalfDownEdges = walls(
      settings.HORIZONTAL_LINE_DOWN,
      settings.VERTICAL_LINE_LEFT_DOWN,
      settings.VERTICAL_LINE_RIGHT_DOWN,
    );
  }

  protected abstract createBall(x: number, y: number): Ball;
  protected abstract createStick(plan: StickPlan, speed: number): Stick;
  protected kickedOff(): void {}
  protected ballHit(): void {}
  protected wallHit(): void {}
  protected goalScored(_side: Side): void {}
  protected kickOffAwaited(): void {}
  protected matchWon(_winner: Side): void {}
  protected matchOver(_winner: Side): void {}

  /** Creates the ball and all rods. */
  protected createPlayers(): void {
    const { settings } = this;
    this._oBall = this.createBall(KICK_OFF.x, KICK_OFF.y);
    const rods = (plans: typeof BLUE_STICKS, colour: number, speed: number) =>
      plans.map((plan, role) => this.createStick({ ...plan, colour, role }, speed));
    // Scripts of the page can open a match before the player has chosen a kind of match.
    const computerSpeed = settings.CPU_SPEED_STICKS ?? settings.CPU_SPEED_STICK_FRIENDLY;
    this._aPlayer1Stick = rods(BLUE_STICKS, settings.BLUE_STICK, settings.PLAYER_SPEED_STICKS);
    this._aPlayer2Stick = rods(RED_STICKS, settings.RED_STICK, computerSpeed);
    const half = (own: Stick[], others: Stick[]) => [...own.slice(0, 3), others[settings.STRIKER]!];
    this._aHalfLeftSticks = half(this._aPlayer1Stick, this._aPlayer2Stick);
    this._aHalfRightSticks = half(this._aPlayer2Stick, this._aPlayer1Stick);
  }

  setPause(flag: boolean): void {
    this._bPaused = flag;
  }

  setBooleanUp1(flag: boolean): void {
    this._bUP1 = flag;
  }

  setBooleanDown1(flag: boolean): void {
    this._bDOWN1 = flag;
  }

  setBooleanUp2(flag: boolean): void {
    this._bUP2 = flag;
  }

  setBooleanDown2(flag: boolean): void {
    this._bDOWN2 = flag;
  }

  /** The kick-off: the ball goes up the field, a little to the left or right. */
  onMouseDown(): void {
    if (!this._bBallSpin) return;
    const { settings, random, _oBall: ball, timers } = this;
    this._bBallSpin = false;
    this.untouched = 0;
    this.kickedOff();
    const force = ball.vCurForce();
    force.set(randomSign(random) * randomFloatBetween(0.05, 0.1, undefined, random), -1);
    force.normalize();
    force.scalarProduct(settings.BALL_START_VELOCITY);
    ball.setVisible(true);
    ball.scale(BIG_BALL.scale);
    timers.after(BIG_BALL.seconds, () => ball.scale(1));
    this._bPaused = false;
    this._bInputUpdate = true;
    timers.after(FIRST_TOUCH, () => this.wallHit());
  }

  /** Called once per tick. */
  update(): void {
    if (!this._bPaused) this.move();
    this._aPlayer1Stick.forEach((stick, role) => {
      stick.update();
      this._aPlayer2Stick[role]!.update();
    });
  }

  /**
   * A figure sends the ball towards the goal that it attacks. Its middle kicks hard and straight ahead, its ends kick
   * to the side and less hard.
   */
  collideBallWithPlayer(ball: Ball, sticks: readonly Stick[]): void {
    const { settings, random } = this;
    const least = KICK / settings.PHYSICS_ITERATIONS;
    for (const stick of sticks)
      for (const edge of stick.getEdges()) {
        const model = edge.getModel();
        const point = collideEdgeWithCircle(model, ball.vPos(), ball.getRadius())?.closest_point;
        if (!point) continue;
        const below = point.getY() - model.m_pCenter().getY();
        const ratio = Math.abs(below) / (model.getLength() / 2);
        const turn = degreesToRadians(MOST_TURN * ratio);
        const direction = new CVector2();
        direction.setV(model.getNormal());
        direction.add(0, randomFloatBetween(-JITTER, JITTER, undefined, random));
        direction.rotate(below > 0 === (stick.getColorStick() === settings.BLUE_STICK) ? -turn : turn);
        direction.normalize();
        direction.scalarProduct((1 - ratio) * least + least);
        ball.vCurForce().setV(direction);
        this.untouched = 0;
        stick.onShot();
        this.ballHit();
      }
  }

  collideCircleWithEdges(ball: Ball, edges: readonly CEdgeModel[]): void {
    if (bounceOffEdges(ball.vPos(), ball.vCurForce(), ball.getRadius(), edges)) this.wallHit();
  }

  /** The computer moves all its rods together, so that the figure nearest to the ball gets to the ball's height. */
  AICpu(ball: Ball, sticks: readonly Stick[]): void {
    const role = getNearestNumber(this._aPositionXCpu, ball.getX());
    const figures = sticks[role]!.getEdges().map((edge) => edge.getModel());
    const nearest = getNearestNumber(
      figures.map((figure) => figure.m_pCenter().getY()),
      ball.getY(),
    );
    const figure = figures[nearest]!;
    const { reach, foresight } = this.computerSkill();
    if (fixEnemyTremble(ball, figure, reach, foresight * sticks[role]!.glide())) return;
    const isDown = this.mustGoDown(figure, role, nearest, ball);
    for (const stick of sticks) {
      if (isDown) stick.onKeyDown();
      else stick.onKeyUp();
    }
  }

  /** Checks whether the ball has crossed a goal line. */
  goalCheck(): void {
    const x = this._oBall.getX();
    if (x > GOAL_LINE.right) this.score(BLUE);
    else if (x < GOAL_LINE.left) this.score(RED);
  }

  /** Prepares the next kick-off. */
  afterGoal(): void {
    this.kickOffAwaited();
    this._oBall.resetPos();
    this._oBall.setVisible(false);
    this._bBallSpin = true;
    this._bGoalCheck = true;
    this._bInputUpdate = false;
  }

  /** A slow ball doesn't lose more speed. Otherwise it could stop where no figure reaches it. */
  checkBallSlow(): void {
    const force = this._oBall.vCurForce();
    // The sum counts, so a ball that flies diagonally up to the right or down to the left keeps its speed, too.
    this._bScalarProduct = Math.abs(force.getX() + force.getY()) >= SLOW;
  }

  gameOver(winner: Side): void {
    this._iScore = winner === BLUE ? 100 * this._iPlayer1Points - 50 * this._iPlayer2Points : 0;
    this.matchOver(winner);
  }

  private move(): void {
    const { _oBall: ball } = this;
    for (let i = 0; i < this.settings.PHYSICS_ITERATIONS; i++) {
      const position = ball.vPos();
      position.addV(ball.vCurForce());
      const isLeft = position.getX() < MIDDLE.x;
      this.collideBallWithPlayer(ball, isLeft ? this._aHalfLeftSticks : this._aHalfRightSticks);
      this.collideCircleWithEdges(ball, position.getY() > MIDDLE.y ? this._aHalfDownEdges : this._aHalfUpEdges);
      ball.rolls();
    }
    this.untouched += this.settings.FPS_TIME / 1000;
    if (this._bScalarProduct) ball.vCurForce().scalarProduct(DAMPING);
    ball.updateSpritePosition();
    if (this._bGoalCheck) this.goalCheck();
    if (this._bInputUpdate) this.steer();
    this.checkBallSlow();
  }

  private steer(): void {
    const { _aPlayer1Stick: blue, _aPlayer2Stick: red } = this;
    this.idle = this._bUP1 || this._bDOWN1 ? 0 : this.idle + this.settings.FPS_TIME / 1000;
    if (this._bUP1) for (const stick of blue) stick.onKeyUp();
    if (this._bDOWN1) for (const stick of blue) stick.onKeyDown();
    if (!this.choice.s_b2Players) {
      this.AICpu(this._oBall, red);
      return;
    }
    if (this._bDOWN2) for (const stick of red) stick.onKeyDown();
    if (this._bUP2) for (const stick of red) stick.onKeyUp();
  }

  /**
   * The computer's skill. `reach` is the distance from a figure to the ball at which the computer doesn't move, in
   * figure lengths. `foresight` is the share of the rods' glide that it takes into account. Faster rods alone would
   * hardly make the computer stronger.
   */
  private computerSkill(): { reach: number; foresight: number } {
    const { CPU_SPEED_STICKS: speed = BEST_SPEED } = this.settings;
    const usual = this.choice.s_bFriendly ? FRIENDLY_SKILL : Math.min(1, speed / BEST_SPEED);
    const skill = this.idle > HANDS_OFF ? 1 : usual;
    const carelessness = this.untouched > PATIENCE ? 0 : 2.4 * (1 - skill);
    return { reach: 0.25 + carelessness, foresight: Math.max(0, 3 * skill - 2.5) };
  }

  /** Whether the computer has to move down. Its outer strikers reach for the ball with their inner ends. */
  private mustGoDown(figure: CEdgeModel, role: number, index: number, ball: Ball): boolean {
    const { DEFENDER, STRIKER } = this.settings;
    const edge = ball.getY() - ball.getHalfRadius();
    if (role === DEFENDER) return edge > figure.m_pCenter().getY();
    if (role === STRIKER && index === 0) return edge > figure.getPointB().getY();
    if (role === STRIKER && index === 2) return edge > figure.getPointA().getY();
    return ball.getY() > figure.m_pCenter().getY();
  }

  private score(side: Side): void {
    const { settings, timers } = this;
    this._bGoalCheck = false;
    const points = side === BLUE ? ++this._iPlayer1Points : ++this._iPlayer2Points;
    this.goalScored(side);
    const animation = settings.TIME_GOAL_ANIMATION / 1000;
    if (points >= settings.POINTS_TO_WIN) {
      this.matchWon(side);
      timers.after(animation, () => this.gameOver(side));
      return;
    }
    this._bInputUpdate = false;
    timers.after(side === BLUE ? AFTER_BLUE_GOAL : animation, () => this.afterGoal());
  }
}
