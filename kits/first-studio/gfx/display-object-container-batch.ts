import { BatchPlace } from './batch-place.ts';

/** An object in a container. The container draws nothing itself: its owner renders each child. */
export interface BatchChild {
  visible: boolean;
  parent: unknown;
}

/** A position, scale and rotation that several lightweight objects share. */
export class DisplayObjectContainerBatch extends BatchPlace implements BatchChild {
  readonly childs: BatchChild[] = [];
  private readonly childVisibilities = new Map<BatchChild, boolean>();
  private shown = true;

  get visible(): boolean {
    return this.shown;
  }
  /** Hides all children. When the container is shown again, each child gets back the visibility that it had. */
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

  /** The child keeps its current visibility. */
  removeChild<T extends BatchChild>(child: T): T {
    child.parent = null;
    const at = this.childs.indexOf(child);
    if (at >= 0) this.childs.splice(at, 1);
    return child;
  }

  private hide(child: BatchChild): void {
    this.childVisibilities.set(child, child.visible);
    child.visible = false;
  }
}
