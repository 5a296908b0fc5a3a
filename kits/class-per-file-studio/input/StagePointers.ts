import type { Container, PointData } from 'pixi.js';
import { type PointerListener, presses, type Touch } from '../../../platform/pointers.ts';

interface PressListener {
  /** The press point is in the stage's units, like those of `move` and `release`. */
  press?(touch: Touch): void;
  move?(touch: Touch): void;
  /** Comes wherever the finger then is; `cancelled` when the touch was taken away rather than lifted. */
  release?(touch: Touch, cancelled: boolean): void;
  /** A button: the pointer looks like a hand above it. */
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

type Follower = (at: Touch, holdsButton: boolean) => void;
const followers = new Map<Container, Follower>();

/**
 * Tells wherever the mouse is, pressed or not, and every finger that is down, whatever lies there. It ends with the
 * object.
 */
export function followPointers(object: Container, moved: Follower): void {
  followers.set(object, moved);
  object.once('destroyed', () => followers.delete(object));
}

const listenerOf = (object?: Container) => (object && !object.destroyed ? listeners.get(object) : undefined);

/**
 * Hands presses to the topmost object that listens. Hits go by an object's shape, not by how opaque it is. Each touch
 * stays with the object that it pressed, for as long as that is there.
 */
export class StagePointers implements PointerListener {
  private readonly held = new Map<number, Container>();

  constructor(
    private readonly stage: Container,
    private readonly setCursor: (cursor: string) => void = () => {},
  ) {}

  press(touch: Touch): void {
    const object = this.find(touch);
    const listener = listenerOf(object);
    const isMeant = !listener?.hand || presses(touch, object);
    if (object && isMeant) this.held.set(touch.id, object);
    this.tellFollowers(touch);
    if (isMeant) listener?.press?.(touch);
  }

  move(touch: Touch): void {
    this.tellFollowers(touch);
    listenerOf(this.held.get(touch.id))?.move?.(touch);
  }

  release(touch: Touch, cancelled: boolean): void {
    const object = this.held.get(touch.id);
    this.held.delete(touch.id);
    listenerOf(object)?.release?.(touch, cancelled);
  }

  hover(touch: Touch): void {
    this.tellFollowers(touch);
    this.setCursor(listenerOf(this.find(touch))?.hand ? 'pointer' : 'default');
  }

  private tellFollowers(touch: Touch): void {
    const holdsButton = listenerOf(this.held.get(touch.id))?.hand === true;
    for (const moved of [...followers.values()]) moved(touch, holdsButton);
  }

  /** The object that listens for the topmost one there: itself or an ancestor. */
  private find(at: PointData, object = this.stage, ancestor?: Container): Container | undefined {
    if (!object.visible) return undefined;
    const listening = listeners.has(object) ? object : ancestor;
    for (let i = object.children.length - 1; i >= 0; i--) {
      const found = this.find(at, object.children[i], listening);
      if (found) return found;
    }
    return listening && contains(object, object.toLocal(at, this.stage)) ? listening : undefined;
  }
}

/** Pictures, shapes and texts know their form; a mere group has none beyond its parts. */
function contains(object: Container, point: PointData): boolean {
  if (object.hitArea) return object.hitArea.contains(point.x, point.y);
  const { containsPoint } = object as Container & { containsPoint?(point: PointData): boolean };
  return containsPoint ? containsPoint.call(object, point) : false;
}
