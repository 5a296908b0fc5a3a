import type { Frame } from '../rules/atlas.ts';
import { state } from '../rules/state.ts';
import { put } from './pictures.ts';

// Pictures on the pitch. They have the scale of their segment. Their anchors are parts of their own size. Higher ground
// in front of a picture cuts off its lower part.

const winkel2Bogenass = Math.PI / 180;

/** Canvas pixels of one picture pixel at scale 1. */
export const pixelAt1 = (): number => state.widthHalf * state.SPRITES_SCALE * state.roadWidth;

export function drawScaled(
  context: CanvasRenderingContext2D,
  picture: Frame,
  scaleW: number,
  scaleH: number,
  x: number,
  y: number,
  anchorX = 0,
  anchorY = 0,
  clipY = 0,
): void {
  const k = pixelAt1();
  const h = picture.h * scaleH * k;
  const top = y + h * anchorY;
  const cut = clipY ? Math.max(0, top + h - clipY) : 0;
  if (cut >= h) return;
  const w = picture.w * scaleW * k;
  put(context, picture, x + w * anchorX, top, w, h - cut, 1 - cut / h);
}

export const drawSprite = (
  context: CanvasRenderingContext2D,
  picture: Frame,
  scale: number,
  x: number,
  y: number,
  anchorX = 0,
  anchorY = 0,
  clipY = 0,
): void => drawScaled(context, picture, scale, scale, x, y, anchorX, anchorY, clipY);

/** Draws a picture at twice the given scale. */
export const render_HQsprite = (
  context: CanvasRenderingContext2D,
  picture: Frame,
  scale: number,
  ...place: [x: number, y: number, anchorX?: number, anchorY?: number, clipY?: number]
): void => drawSprite(context, picture, 2 * scale, ...place);

/**
 * Draws a picture that may be tilted. It turns around its foot or its middle, and is mirrored if it tilts to the right.
 */
export function drawTurned(
  context: CanvasRenderingContext2D,
  picture: Frame,
  scale: number,
  scaleX: number,
  scaleY: number,
  x: number,
  y: number,
  anchorX: number,
  anchorY: number,
  clipY: number,
  angle: number,
  aroundMiddle = false,
): void {
  const unit = state.SPRITES_SCALE * state.roadWidth;
  const k = pixelAt1();
  const h = picture.h * scale * scaleY * k;
  const top = y - h + anchorY * 4 * unit * scale * k;
  const cut = clipY ? Math.max(0, top + h - clipY) : 0;
  if (cut >= h) return;
  const w = picture.w * scale * scaleX * k;
  const left = x - w / 2 + anchorX * unit * scale * k;
  const seen = h - cut;
  if (angle === 0) {
    put(context, picture, left, top, w, seen, seen / h);
    return;
  }
  const pivot = aroundMiddle ? seen / 2 : seen;
  context.save();
  context.translate(left + w / 2, top + pivot);
  context.rotate(angle * winkel2Bogenass);
  if (angle > 0) context.scale(-1, 1);
  put(context, picture, -w / 2, -pivot, w, seen, seen / h);
  context.restore();
}
