import { CVector2, type Point2 } from '../../../kits/class-per-file-studio/geometry/CVector2.ts';
import type { Settings } from './settings.ts';

/** Pictures of one turn of the ball. */
export const ROLL_FRAMES = 7;
/** The most that a sub-step rolls it, in pictures. */
const FASTEST_ROLL = 0.1;

/** The ball has two positions: where its steps have brought it, and where it is drawn, which follows once a tick. */
export class Ball implements Point2 {
  private readonly _vPos: CVector2;
  /** In px a sub-step. */
  private readonly _vCurForce = new CVector2();
  private drawnX: number;
  private drawnY: number;
  /** How far it has rolled, in pictures. */
  protected _iFrame = 0;

  constructor(
    private readonly settings: Settings,
    private readonly startX: number,
    private readonly startY: number,
    private readonly _iRadius: number,
  ) {
    this._vPos = new CVector2(startX, startY);
    this.drawnX = startX;
    this.drawnY = startY;
  }

  getX(): number {
    return this.drawnX;
  }

  getY(): number {
    return this.drawnY;
  }

  vPos(): CVector2 {
    return this._vPos;
  }

  vCurForce(): CVector2 {
    return this._vCurForce;
  }

  setPos(position: Point2): void {
    this._vPos.setV(position);
  }

  getRadius(): number {
    return this._iRadius;
  }

  getHalfRadius(): number {
    return this._iRadius / 2;
  }

  updateSpritePosition(): void {
    this.drawnX = this._vPos.getX();
    this.drawnY = this._vPos.getY();
  }

  /** Once a sub-step. */
  rolls(): void {
    const step = this.settings.BALL_SPRITE_ANIM_MULTIPLIER * this._vCurForce.length() ** 2;
    this._iFrame = (this._iFrame + Math.min(step, FASTEST_ROLL)) % ROLL_FRAMES;
  }

  /** Back to the place of the kick-off, at rest. */
  resetPos(): void {
    this._vPos.set(this.startX, this.startY);
    this._vCurForce.set(0, 0);
    this.updateSpritePosition();
  }

  setVisible(_visible: boolean): void {}

  scale(_scale: number): void {}
}
