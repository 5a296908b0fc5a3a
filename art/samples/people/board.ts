import { type Canvas, type Context, newCanvas } from '../../base/canvas.ts';

/** Pixels per unit: a phone shows about two. */
export const K = 2;
export const GRASS = '#62ad48';
export const SAND = '#d29a63';
export const SKY = '#84bdf0';

/** A plain background of w × h units. `paint` draws on it. */
export function board(w: number, h: number, ground: string, paint: (c: Context) => void): Canvas {
  const [canvas, c] = newCanvas(w * K, h * K);
  c.fillStyle = ground;
  c.fillRect(0, 0, w * K, h * K);
  paint(c);
  return canvas;
}
