import { CVector2 } from './CVector2.ts';

/** A segment from A to B. On the screen, its unit normal points to the right of somebody who walks from A to B. */
export class CEdgeModel {
  private readonly pointA: CVector2;
  private readonly pointB: CVector2;
  private readonly center: CVector2;
  private readonly normal: CVector2;
  private readonly segmentLength: number;

  constructor(x1: number, y1: number, x2: number, y2: number, _iAngle?: number) {
    this.pointA = new CVector2(x1, y1);
    this.pointB = new CVector2(x2, y2);
    this.center = new CVector2((x1 + x2) / 2, (y1 + y2) / 2);
    this.segmentLength = Math.hypot(x2 - x1, y2 - y1);
    this.normal = new CVector2(y1 - y2, x2 - x1);
    this.normal.normalize();
  }

  getPointA(): CVector2 {
    return this.pointA;
  }

  getPointB(): CVector2 {
    return this.pointB;
  }

  getLength(): number {
    return this.segmentLength;
  }

  m_pCenter(): CVector2 {
    return this.center;
  }

  getNormal(): CVector2 {
    return this.normal;
  }

  moveX(dx: number): void {
    for (const point of [this.pointA, this.pointB, this.center]) point.add(dx, 0);
  }

  moveY(dy: number): void {
    for (const point of [this.pointA, this.pointB, this.center]) point.add(0, dy);
  }

  /** Does nothing, because a model has nothing to release. */
  destroy(): void {}
}
