import type { Point2 } from './CVector2.ts';

/** A mutable 3D vector: x and y lie on the canvas, and z is the depth, away from the viewer. */
export class CVector3 implements Point2 {
  private x: number;
  private y: number;
  private z: number;

  constructor(x = 0, y = 0, z = 0) {
    this.x = x;
    this.y = y;
    this.z = z;
  }

  set(x: number, y: number, z: number): void {
    this.x = x;
    this.y = y;
    this.z = z;
  }

  setV(v: CVector3): void {
    this.set(v.x, v.y, v.z);
  }

  getX(): number {
    return this.x;
  }

  getY(): number {
    return this.y;
  }

  getZ(): number {
    return this.z;
  }

  addV(v: CVector3): void {
    this.set(this.x + v.x, this.y + v.y, this.z + v.z);
  }

  scalarProduct(k: number): void {
    this.set(this.x * k, this.y * k, this.z * k);
  }

  length(): number {
    return Math.hypot(this.x, this.y, this.z);
  }

  /** Scales the vector to length 1. A zero vector doesn't change. */
  normalize(): void {
    const length = this.length();
    if (length > 0) this.scalarProduct(1 / length);
  }
}
