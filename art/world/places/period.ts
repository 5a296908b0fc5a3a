import { type Canvas, newCanvas } from '../../base/canvas.ts';

/** Cuts one period out of a strip that shows the same picture twice, side by side. */
export function once(strip: Canvas, w: number, h: number): Canvas {
  const [canvas, context] = newCanvas(w, h);
  context.drawImage(strip, 0, 0);
  return canvas;
}
