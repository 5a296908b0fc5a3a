import type { Container, PointData } from 'pixi.js';
import type { PointerListener, Touch } from '../../platform/pointers.ts';

export interface PressListener {
  /** The press point is in the stage's units, like those of `move` and `release`. */
  press?(touch: Touch): void;
  move?(touch: Touch): void;
  /** Comes wherever the finger then is; `cancelled` when the touch was taken away rather than lifted. */
  release?(touch: Touch, cancelled: boolean): void;
  over?(): void;
  out?(): void;
  /** The pointer looks like a hand above it. */
  hand?: boolean;
}

interface Hit {
  object: Container;
  listener: PressListener;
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
  private readonly held = new Map<number, Hit>();
  private hovered: Hit | undefined;

  constructor(
    private readonly stage: Container,
    private readonly setCursor: (cursor: string) => void = () => {},
  ) {}

  press(touch: Touch): void {
    const hit = this.find(touch);
    if (!hit) return;
    this.held.set(touch.id, hit);
    hit.listener.press?.(touch);
  }

  move(touch: Touch): void {
    this.held.get(touch.id)?.listener.move?.(touch);
  }

  release(touch: Touch, cancelled: boolean): void {
    const hit = this.held.get(touch.id);
    this.held.delete(touch.id);
    hit?.listener.release?.(touch, cancelled);
  }

  hover(touch: Touch): void {
    const hit = this.find(touch);
    if (hit?.listener !== this.hovered?.listener) {
      this.hovered?.listener.out?.();
      hit?.listener.over?.();
    }
    this.hovered = hit;
    this.setCursor(hit?.listener.hand ? 'pointer' : 'default');
  }

  private find(at: PointData): Hit | undefined {
    return topmost(this.stage, at, this.stage, undefined);
  }
}

function topmost(object: Container, at: PointData, stage: Container, inherited: Hit | undefined): Hit | undefined {
  if (!object.visible) return undefined;
  const own = listeners.get(object);
  const hit = own ? { object, listener: own } : inherited;
  for (let i = object.children.length - 1; i >= 0; i--) {
    const found = topmost(object.children[i]!, at, stage, hit);
    if (found) return found;
  }
  return hit && contains(object, object.toLocal(at, stage)) ? hit : undefined;
}

/** Pictures, shapes and texts know their form; a mere group has none beyond its parts. */
function contains(object: Container, point: PointData): boolean {
  if (object.hitArea) return object.hitArea.contains(point.x, point.y);
  const { containsPoint } = object as Container & { containsPoint?(point: PointData): boolean };
  return containsPoint ? containsPoint.call(object, point) : false;
}
