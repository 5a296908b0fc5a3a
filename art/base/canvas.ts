import { type Canvas, createCanvas, type SKRSContext2D } from '@napi-rs/canvas';

export type { Canvas, SKRSContext2D as Context } from '@napi-rs/canvas';

/** A canvas with its drawing context, set to scale pictures well. */
export function newCanvas(w: number, h: number): [Canvas, SKRSContext2D] {
  const canvas = createCanvas(Math.max(1, Math.ceil(w)), Math.max(1, Math.ceil(h)));
  const context = canvas.getContext('2d');
  context.imageSmoothingEnabled = true;
  context.imageSmoothingQuality = 'high';
  return [canvas, context];
}

/** Scales down to exactly w × h, halving first: one big step would skip pixels. */
export function shrinkTo(source: Canvas, w: number, h: number): Canvas {
  let from = source;
  while (from.width >= w * 2 && from.height >= h * 2 && (from.width > w || from.height > h)) {
    const [half, context] = newCanvas(Math.max(w, from.width >> 1), Math.max(h, from.height >> 1));
    context.drawImage(from, 0, 0, half.width, half.height);
    from = half;
  }
  if (from.width === w && from.height === h) return from;
  const [exact, context] = newCanvas(w, h);
  context.drawImage(from, 0, 0, w, h);
  return exact;
}

/** Draws `draw(context)` in units, `k` times finer than the w × h result: smooth edges for drawings that have none of their own. */
export function drawFine(w: number, h: number, draw: (context: SKRSContext2D, k: number) => void, k = 3): Canvas {
  const [fine, context] = newCanvas(w * k, h * k);
  context.scale(k, k);
  draw(context, k);
  return shrinkTo(fine, w, h);
}
