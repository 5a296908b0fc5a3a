import { CVector2 } from '../../../kits/class-per-file-studio/geometry/CVector2.ts';
import { CVector3 } from '../../../kits/class-per-file-studio/geometry/CVector3.ts';
import {
  circleDistFromLineSeg,
  collideEdgeWithCircle,
  reflectVectorV2,
} from '../../../kits/class-per-file-studio/geometry/collisions.ts';
import type { Ball } from './Ball.ts';
import type { Board } from './Board.ts';
import type { Settings } from './settings.ts';

/** Events of a sub-step, in the order in which they happen. */
export interface FlightEvents {
  /** The ball has risen above the backboard's centre: from now on it can touch the hoop. */
  ballRisen(): void;
  basketMade(): void;
  ringTouched(): void;
  netTouched(): void;
}

/**
 * The flight of a throw: gravity, collisions with the hoop, and whether the ball goes through it from top to bottom.
 */
export class Flight {
  _bBallFalling = false;
  /** Whether the ball has touched the hoop. Scripts of the page use this spelling. */
  _bBallTouchingHood = false;
  _bScored = false;
  private _bBasketTopScored = false;
  private _bBasketBottomScored = false;
  private readonly _vGravity: CVector3;

  constructor(
    private readonly ball: Ball,
    private readonly board: Board,
    private readonly settings: Settings,
    private readonly events: FlightEvents,
  ) {
    this._vGravity = new CVector3(0, settings.GRAVITY_Y, 0);
    this._vGravity.normalize();
  }

  /** Prepares the next throw. */
  begin(): void {
    this._bBallFalling = this._bBallTouchingHood = this._bScored = false;
    this._bBasketTopScored = this._bBasketBottomScored = false;
  }

  /** Moves the ball by one sub-step. The caller updates the drawn position afterwards. */
  step(): void {
    const { ball, board } = this;
    ball.vCurForce().addV(this._vGravity);
    ball.vPos().addV(ball.vCurForce());

    if (ball.getY() < board.getY() && !this._bBallFalling) {
      this._bBallFalling = true;
      this.events.ballRisen();
    }
    if (!this.isNearHoop()) return;
    this.checkIfBallIsInBasket();
    if (this._bBallFalling) this.checkCollisionWithHoop();
  }

  private isNearHoop(): boolean {
    const { ball, board } = this;
    const x = ball.getX();
    const y = ball.getY();
    return (
      x > board.getLimitLeft() && x < board.getLimitRight() && y > board.getLimitTop() && y < board.getLimitBottom()
    );
  }

  /** A basket counts if the ball touches the upper line first and the lower line later. */
  private checkIfBallIsInBasket(): void {
    const { ball, board } = this;
    const touches = (edge: ReturnType<Board['getBasketTop']>) =>
      collideEdgeWithCircle(edge, ball.vPos(), ball.getRadius()) !== undefined;
    if (!this._bBasketTopScored) this._bBasketTopScored = touches(board.getBasketTop());
    else if (!this._bBasketBottomScored) this._bBasketBottomScored = touches(board.getBasketBottom());

    if (this._bBasketBottomScored && !this._bScored) {
      this._bScored = true;
      this.events.basketMade();
    }
  }

  private checkCollisionWithHoop(): void {
    this.checkForBoardRingEdgeCollision();
    this.checkIfBallIsCollidingOnHoopSides();
  }

  /** The ball bounces off the left or right end of the rim, in the direction away from it. */
  private checkForBoardRingEdgeCollision(): void {
    const { ball, board, settings } = this;
    const ring = ball.getX() < board.getX() ? board.getBoardSideLeftPosition() : board.getBoardSideRightPosition();
    const away = new CVector2(ball.getX() - ring.getX(), ball.getY() - ring.getY());
    if (away.length() >= ball.getRadiusForCollisionRingEdge()) return;
    if (away.length2() === 0) away.set(0, -1);
    away.normalize();

    this._bBallTouchingHood = true;
    this.events.ringTouched();

    const distance = (settings.BOARD_SIDES_RADIUS + ball.getRadiusForCollisionRingEdge()) * 1.2;
    const x = ring.getX() + away.getX() * distance;
    const y = ring.getY() + away.getY() * distance;
    let strength = ball.vCurForce().length();
    if (strength > settings.BALL_FORCE_MINIMUM_LIMIT) strength *= settings.DAMPING_VARIABLE;
    ball.vPos().set(x, y, ball.getZ());
    ball.setPosition(x, y);
    ball.setForce(away.getX() * strength, away.getY() * strength);
  }

  /** A ball that touches a side of the net is put inside the net, even if it came from outside. */
  private checkIfBallIsCollidingOnHoopSides(): void {
    const { ball, board, settings } = this;
    const isLeft = ball.getX() < board.getX();
    const top = isLeft ? board.getHoopLeftSidePtA() : board.getHoopRightSidePtA();
    const bottom = isLeft ? board.getHoopLeftSidePtB() : board.getHoopRightSidePtB();
    const side = { p1: { x: top.getX(), y: top.getY() }, p2: { x: bottom.getX(), y: bottom.getY() } };
    if (circleDistFromLineSeg(ball.getX(), ball.getY(), side) >= ball.getRadiusWithTolerance()) return;

    const edge = board.getHoopSideEdges()[isLeft ? settings.EDGE_LEFT : settings.EDGE_RIGHT]!;
    const contact = collideEdgeWithCircle(edge, ball.vPos(), ball.getRadius());
    if (!contact) return;

    const normal = edge.getNormal();
    const out = ball.getRadiusWithTolerance();
    const { closest_point: point } = contact;
    ball.vPos().set(point.getX() + normal.getX() * out, point.getY() + normal.getY() * out, ball.getZ());
    const force = new CVector2(ball.vCurForce().getX(), ball.vCurForce().getY());
    reflectVectorV2(force, normal);
    force.scalarProduct(settings.DAMPING_VARIABLE / 2);
    ball.setForce(force.getX(), force.getY());
    this._bBallTouchingHood = true;
    this.events.netTouched();
  }
}
