import { type Container, Matrix, Rectangle, Sprite } from 'pixi.js';

/**
 * Returns the matrix that converts a node's points to those of `above`, one of its ancestors. If `above` is null, it
 * converts them to points of the whole scene.
 */
export function placeIn(node: Container, above: Container | null): Matrix {
  const matrix = new Matrix();
  for (let at: Container | null = node; at && at !== above; at = at.parent) {
    at.updateLocalTransform();
    matrix.prepend(at.localTransform);
  }
  return matrix;
}

/**
 * The upright rectangle around all pictures in a node that is placed with this matrix. The node itself may be hidden.
 */
export function boxUnder(node: Container, place: Matrix): Rectangle {
  const edges = { left: Infinity, top: Infinity, right: -Infinity, bottom: -Infinity };
  widen(node, place, edges);
  const { left, top, right, bottom } = edges;
  return left > right ? new Rectangle(place.tx, place.ty) : new Rectangle(left, top, right - left, bottom - top);
}

/** The upright rectangle around all pictures in a node at its current place, in the coordinates of `above`. */
export const boxIn = (node: Container, above: Container | null): Rectangle => boxUnder(node, placeIn(node, above));

interface Edges {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

function widen(node: Container, at: Matrix, edges: Edges): void {
  if (node instanceof Sprite) {
    const { width, height } = node.texture.orig;
    for (const x of [-node.anchor.x * width, (1 - node.anchor.x) * width])
      for (const y of [-node.anchor.y * height, (1 - node.anchor.y) * height]) {
        const seenX = at.a * x + at.c * y + at.tx;
        const seenY = at.b * x + at.d * y + at.ty;
        edges.left = Math.min(edges.left, seenX);
        edges.right = Math.max(edges.right, seenX);
        edges.top = Math.min(edges.top, seenY);
        edges.bottom = Math.max(edges.bottom, seenY);
      }
  }
  for (const child of node.children as Container[]) {
    if (!child.visible) continue;
    child.updateLocalTransform();
    widen(child, new Matrix().append(at).append(child.localTransform), edges);
  }
}
