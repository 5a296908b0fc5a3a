import type { Container } from 'pixi.js';

/** The picture of an object in the 3D world. */
export interface DepthObject {
  getObject(): Container;
  /** Distance from the camera. */
  getDepthPos(): number;
}

/** Draws the farther of two pictures behind the nearer one. Both must have the same parent. */
export function sortDepth(a: DepthObject, b: DepthObject): void {
  const one = a.getObject();
  const other = b.getObject();
  const { parent } = one;
  if (!parent) return;
  const nearer = b.getDepthPos() - a.getDepthPos();
  const above = parent.getChildIndex(one) - parent.getChildIndex(other);
  if (nearer * above < 0) parent.swapChildren(one, other);
}
