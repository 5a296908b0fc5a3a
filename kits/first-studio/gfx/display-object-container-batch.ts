import { Matrix } from 'pixi.js';

/** What a container holds: it draws nothing itself, its owner renders each child. */
export interface BatchChild {
  visible: boolean;
  parent: DisplayObjectContainerBatch | null;
}

/** A place, size and turn that several light objects share. */
export class DisplayObjectContainerBatch implements BatchChild {
  readonly childs: BatchChild[] = [];
  readonly batchMatrix = new Matrix();
  private readonly childVisibilities = new Map<BatchChild, boolean>();
  private at = { x: 0, y: 0, scaleX: 1, scaleY: 1, rotation: 0 };
  private above: DisplayObjectContainerBatch | null = null;
  private shown = true;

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
  get parent(): DisplayObjectContainerBatch | null {
    return this.above;
  }
  set parent(parent: DisplayObjectContainerBatch | null) {
    this.above = parent;
    this.updateMatrix();
  }

  get visible(): boolean {
    return this.shown;
  }
  /** Hides all children; showing gives each the visibility that it had. */
  set visible(visible: boolean) {
    if (visible === this.shown) return;
    this.shown = visible;
    for (const child of this.childs) {
      if (visible) child.visible = this.childVisibilities.get(child) ?? child.visible;
      else this.hide(child);
    }
  }

  addChild<T extends BatchChild>(child: T): T {
    child.parent = this;
    this.childs.push(child);
    if (!this.shown) this.hide(child);
    return child;
  }

  updateMatrix(): void {
    const { x, y, scaleX, scaleY, rotation } = this.at;
    this.batchMatrix.identity().scale(scaleX, scaleY).rotate(rotation).translate(x, y);
    if (this.above) this.batchMatrix.prepend(this.above.batchMatrix);
  }

  private place(change: Partial<typeof this.at>): void {
    Object.assign(this.at, change);
    this.updateMatrix();
  }

  private hide(child: BatchChild): void {
    this.childVisibilities.set(child, child.visible);
    child.visible = false;
  }
}
