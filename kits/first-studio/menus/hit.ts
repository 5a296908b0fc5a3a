import { type Container, Sprite } from 'pixi.js';
import { alphaAt, readPixels } from '../gfx/pixels.ts';

/** Whether a picture in the object covers a point. x and y are coordinates of `space`. Texts don't count. */
export function isHit(object: Container, space: Container, x: number, y: number): boolean {
  if (!object.visible) return false;
  if (object instanceof Sprite) {
    const { width, height } = object.texture.orig;
    const at = object.toLocal({ x, y }, space);
    const left = -object.anchor.x * width;
    const top = -object.anchor.y * height;
    if (at.x >= left && at.x < left + width && at.y >= top && at.y < top + height) return true;
  }
  return object.children.some((child) => isHit(child as Container, space, x, y));
}

/**
 * Whether a picture in the object is more opaque than `threshold` at a point. A picture that can't be read counts as
 * opaque.
 */
export function isFilled(object: Container, space: Container, x: number, y: number, threshold: number): boolean {
  if (!object.visible) return false;
  if (object instanceof Sprite && isHit(object, space, x, y)) {
    const { texture, anchor } = object;
    const pixels = readPixels(texture, 1);
    const at = object.toLocal({ x, y }, space);
    const [left, top] = [-anchor.x * texture.orig.width, -anchor.y * texture.orig.height];
    if (pixels.width === 1 || alphaAt(pixels, at.x - left, at.y - top) > threshold) return true;
  }
  return object.children.some((child) => isFilled(child as Container, space, x, y, threshold));
}

/** Whether the object is visible, and lies in `root` without a hidden parent. */
export function isSeen(object: Container, root: Container): boolean {
  const ownAlpha = object.alpha * (object.parent?.alpha ?? 1);
  if (ownAlpha <= 0) return false;
  let node: Container | null = object;
  while (node && node !== root) {
    if (!node.visible) return false;
    node = node.parent;
  }
  return node === root;
}
