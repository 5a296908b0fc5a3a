import { CVector3 } from '../../../kits/class-per-file-studio/geometry/CVector3.ts';
import type { Settings } from './settings.ts';

/** Milliseconds until the ball has disappeared and lies at its next starting point. */
export const BALL_FADE_TIME = 250;

/**
 * The ball's motion. It has two positions: the physical one, and the drawn one, which follows at the end of each
 * sub-step. Most tests for collisions use the drawn one. `CBall` adds everything that is only visual.
 */
export class Ball {
  private readonly _vPos: CVector3;
  private readonly _vCurForce = new CVector3();
  private readonly _iRadius: number;
  private readonly _iRadiusWithTolerance: number;
  private readonly _iRadiusForCollisionRingEdge: number;
  private _bStopped = false;
  protected _bBonus = false;
  private drawnX: number;
  private drawnY: number;
  private nextStart: { position: CVector3; wait: number } | undefined;

  constructor(
    protected readonly settings: Settings,
    start: { x: number; y: number },
  ) {
    this._iRadius = settings.BALL_SIZE / 2;
    this._iRadiusWithTolerance = this._iRadius * settings.BALL_RADIUS_TOLERANCE_FACTOR;
    this._iRadiusForCollisionRingEdge = this._iRadius + settings.BOARD_SIDES_RADIUS;
    this._vPos = new CVector3(start.x, start.y, 0);
    this.drawnX = start.x;
    this.drawnY = start.y;
  }

  getX(): number {
    return this.drawnX;
  }

  getY(): number {
    return this.drawnY;
  }

  getZ(): number {
    return this._vPos.getZ();
  }

  vPos(): CVector3 {
    return this._vPos;
  }

  vCurForce(): CVector3 {
    return this._vCurForce;
  }

  getRadius(): number {
    return this._iRadius;
  }

  getRadiusWithTolerance(): number {
    return this._iRadiusWithTolerance;
  }

  getRadiusForCollisionRingEdge(): number {
    return this._iRadiusForCollisionRingEdge;
  }

  isStopped(): boolean {
    return this._bStopped;
  }

  setPos(position: CVector3): void {
    this._vPos.setV(position);
  }

  /** Sets the force in x and y. The force away from the viewer stays the same. */
  setForce(x: number, y: number): void {
    this._vCurForce.set(x, y, this._vCurForce.getZ());
  }

  setPosition(x: number, y: number): void {
    this.drawnX = x;
    this.drawnY = y;
  }

  /** The scale at which the ball is drawn. It shrinks with the distance, but collisions always use the full size. */
  getScale(): number {
    const { BALL_SCALE_MAX_LIMIT: farthest, BALL_SCALE_VARIABLE_MIN: lost } = this.settings;
    return 1 - (Math.min(this.getZ(), farthest) / farthest) * lost;
  }

  /** Moves the drawn ball to its physical position. This ends a sub-step. */
  updateSpritePosition(): void {
    this.setPosition(this._vPos.getX(), this._vPos.getY());
  }

  stopBall(): void {
    this._bStopped = true;
    this._vCurForce.set(0, 0, 0);
  }

  /**
   * Sends the ball to its next starting point. A throw that is made too early begins when the ball has arrived there.
   */
  resetPosition(x: number, y: number, z: number): void {
    this.nextStart = { position: new CVector3(x, y, z), wait: BALL_FADE_TIME };
  }

  /** Called once per tick, even while the ball doesn't fly. */
  update(elapsed: number): void {
    if (this.nextStart && (this.nextStart.wait -= elapsed) <= 0) this.arrive(this.nextStart.position);
  }

  setBonus(bonus: boolean): void {
    this._bBonus = bonus;
  }

  startBallAnimation(): void {}
  shadowFadeOut(): void {}
  fadeOut(): void {}

  protected arrive(position: CVector3): void {
    this.nextStart = undefined;
    this.setPos(position);
    this.updateSpritePosition();
    this._bStopped = false;
  }
}
