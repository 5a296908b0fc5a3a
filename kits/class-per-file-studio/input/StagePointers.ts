import type { Container, PointData } from 'pixi.js';
import { type PointerListener, presses, type Touch } from '../../../platform/pointers.ts';

interface PressListener {
  /** All positions are in the units of the stage. */
  press?(touch: Touch): void;
  move?(touch: Touch): void;
  /** Called even if the finger has left the object. `cancelled`: the touch was lost, and the finger wasn't lifted. */
  release?(touch: Touch, cancelled: boolean): void;
  /** The object is a button: the mouse pointer is a hand above it, and taps meant for another screen don't count. */
  hand?: boolean;
}

const listeners = new WeakMap<Container, PressListener>();

/** Lets an object and its children receive presses. An empty listener only keeps presses from the objects beneath. */
export function listen(object: Container, listener: PressListener): void {
  listeners.set(object, listener);
}

export function unlisten(object: Container): void {
  listeners.delete(object);
}

type Follower = (at: Touch, holdsButton: boolean) => void;
const followers = new Map<Container, Follower>();

/**
 * Reports every press and movement of the mouse and of fingers, whatever they touch, until `object` is destroyed. The
 * mouse is reported even while its button is up.
 */
export function followPointers(object: Container, moved: Follower): void {
  followers.set(object, moved);
  object.once('destroyed', () => followers.delete(object));
}

const listenerOf = (object?: Container) => (object && !object.destroyed ? listeners.get(object) : undefined);

/**
 * Passes presses to the topmost object that listens. Transparent parts of an object count, too. All later events of a
 * touch go to the object that was pressed, while that object exists.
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

  /** Finds the topmost object at this place. Returns the object that listens for it: itself or an ancestor. */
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

/** Pictures, shapes and texts know their shape. A plain container only has the shapes of its children. */
function contains(object: Container, point: PointData): boolean {
  if (object.hitArea) return object.hitArea.contains(point.x, point.y);
  const { containsPoint } = object as Container & { containsPoint?(point: PointData): boolean };
  return containsPoint ? containsPoint.call(object, point) : false;
}
