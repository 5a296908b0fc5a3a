import type { Container } from 'pixi.js';

/** A picture that shows something of the world. */
export interface DepthObject {
  getObject(): Container;
  /** How far away it is. */
  getDepthPos(): number;
}

/** Lets the farther of two pictures of one parent lie behind the other; those equally far stay as they are. */
export function sortDepth(a: DepthObject, b: DepthObject): void {
  const one = a.getObject();
  const other = b.getObject();
  const { parent } = one;
  if (!parent) return;
  const nearer = b.getDepthPos() - a.getDepthPos();
  const above = parent.getChildIndex(one) - parent.getChildIndex(other);
  if (nearer * above < 0) parent.swapChildren(one, other);
}
