import { CVector2, type Point2 } from '../geometry/CVector2.ts';

/** A round object on the pitch. It has a simulated position, and a drawn one that is updated once a tick. */
export class Body implements Point2 {
  private readonly _vPos: CVector2;
  private readonly _vCurForce = new CVector2();
  private drawnX: number;
  private drawnY: number;

  constructor(
    x: number,
    y: number,
    private readonly _iRadius: number,
  ) {
    this._vPos = new CVector2(x, y);
    this.drawnX = x;
    this.drawnY = y;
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

  /** Velocity in pixels per sub-step. A tick has several sub-steps. */
  vCurForce(): CVector2 {
    return this._vCurForce;
  }

  setPos(position: Point2): void {
    this._vPos.setV(position);
  }

  getRadius(): number {
    return this._iRadius;
  }

  updateSpritePosition(): void {
    this.drawnX = this._vPos.getX();
    this.drawnY = this._vPos.getY();
  }

  /** Removes the object from the pitch. */
  unload(): void {}
}
