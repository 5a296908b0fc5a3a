/*
 * Keeps the placement of a group and derives `batchMatrix` from it, at once after each change
 * through a setter. A parent's matrix is included as it is at that moment. If the parent changes
 * later, the child follows only when its own `updateMatrix()` runs again.
 */
import { Matrix } from 'pixi.js';

/** Position, scale and rotation of a group of lightweight objects. */
export class BatchPlace {
  readonly batchMatrix = new Matrix();
  private at = { x: 0, y: 0, scaleX: 1, scaleY: 1, rotation: 0 };
  private above: BatchPlace | null = null;

  get x(): number {
    return this.at.x;
  }
  set x(x: number) {
    this.place({ x });
  }
  get y(): number {
    return this.at.y;
  }
  set y(y: number) {
    this.place({ y });
  }
  get scaleX(): number {
    return this.at.scaleX;
  }
  set scaleX(scaleX: number) {
    this.place({ scaleX });
  }
  get scaleY(): number {
    return this.at.scaleY;
  }
  set scaleY(scaleY: number) {
    this.place({ scaleY });
  }
  /** In radians. */
  get rotation(): number {
    return this.at.rotation;
  }
  set rotation(rotation: number) {
    this.place({ rotation });
  }
  get parent(): BatchPlace | null {
    return this.above;
  }
  set parent(parent: BatchPlace | null) {
    this.above = parent;
    this.updateMatrix();
  }

  updateMatrix(): void {
    const { x, y, scaleX, scaleY, rotation } = this.at;
    // Moving comes last, so `x` and `y` are neither scaled nor turned: with a scale of 2 and an
    // `x` of 10, point 3 lands at 16.
    this.batchMatrix.identity().scale(scaleX, scaleY).rotate(rotation).translate(x, y);
    if (this.above) this.batchMatrix.prepend(this.above.batchMatrix);
  }

  private place(change: Partial<typeof this.at>): void {
    Object.assign(this.at, change);
    this.updateMatrix();
  }
}
