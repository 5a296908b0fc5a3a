import type { Picture } from './frames.ts';

/** Fills the canvas with the middle of a square picture, cut to the canvas's shape. */
export function renderBackground(ctx: CanvasRenderingContext2D, img: Picture): void {
  const { width, height } = ctx.canvas;
  const shareAcross = Math.min(1, width / height);
  const shareDown = Math.min(1, height / width);
  ctx.drawImage(
    img,
    ((1 - shareAcross) / 2) * img.width,
    ((1 - shareDown) / 2) * img.height,
    shareAcross * img.width,
    shareDown * img.height,
    0,
    0,
    width,
    height,
  );
}
