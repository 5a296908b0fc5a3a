import type { Container, PointData } from 'pixi.js';
import type { PointerListener, Touch } from '../../platform/pointers.ts';

interface PressListener {
  /** The press point is in the stage's units, like those of `move` and `release`. */
  press?(touch: Touch): void;
  move?(touch: Touch): void;
  /** Comes wherever the finger then is; `cancelled` when the touch was taken away rather than lifted. */
  release?(touch: Touch, cancelled: boolean): void;
  /** The pointer looks like a hand above it. */
  hand?: boolean;
}

const listeners = new WeakMap<Container, PressListener>();

/** Makes an object, with all that it holds, catch presses; an empty listener just keeps them from what lies beneath. */
export function listen(object: Container, listener: PressListener): void {
  listeners.set(object, listener);
}

export function unlisten(object: Container): void {
  listeners.delete(object);
}

/**
 * Hands presses to the topmost object that listens. Hits go by an object's shape, not by how opaque it is. Each touch
 * stays with the object that it pressed.
 */
export class StagePointers implements PointerListener {
  private readonly held = new Map<number, PressListener>();

  constructor(
    private readonly stage: Container,
    private readonly setCursor: (cursor: string) => void = () => {},
  ) {}

  press(touch: Touch): void {
    const listener = this.find(touch);
    if (!listener) return;
    this.held.set(touch.id, listener);
    listener.press?.(touch);
  }

  move(touch: Touch): void {
    this.held.get(touch.id)?.move?.(touch);
  }

  release(touch: Touch, cancelled: boolean): void {
    const listener = this.held.get(touch.id);
    this.held.delete(touch.id);
    listener?.release?.(touch, cancelled);
  }

  hover(touch: Touch): void {
    this.setCursor(this.find(touch)?.hand ? 'pointer' : 'default');
  }

  /** The listener of the topmost object there that has one, itself or by an ancestor. */
  private find(at: PointData, object = this.stage, inherited?: PressListener): PressListener | undefined {
    if (!object.visible) return undefined;
    const listener = listeners.get(object) ?? inherited;
    for (let i = object.children.length - 1; i >= 0; i--) {
      const found = this.find(at, object.children[i], listener);
      if (found) return found;
    }
    return listener && contains(object, object.toLocal(at, this.stage)) ? listener : undefined;
  }
}

/** Pictures, shapes and texts know their form; a mere group has none beyond its parts. */
function contains(object: Container, point: PointData): boolean {
  if (object.hitArea) return object.hitArea.contains(point.x, point.y);
  const { containsPoint } = object as Container & { containsPoint?(point: PointData): boolean };
  return containsPoint ? containsPoint.call(object, point) : false;
}
