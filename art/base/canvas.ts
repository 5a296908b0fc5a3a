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

/**
 * The smallest box (left, top, right, bottom) around all pixels whose alpha is above `cover` (0 to 255). Undefined if
 * there are none.
 */
export function inkBox(canvas: Canvas, cover = 0): [number, number, number, number] | undefined {
  const { width, height } = canvas;
  const { data } = canvas.getContext('2d').getImageData(0, 0, width, height);
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      if (data[(y * width + x) * 4 + 3]! <= cover) continue;
      if (x < left) left = x;
      if (x >= right) right = x + 1;
      if (y < top) top = y;
      bottom = y + 1;
    }
  return right ? [left, top, right, bottom] : undefined;
}

/**
 * Returns the mirror image. Use it for pictures that a game mirrors, because otherwise their light would come from the
 * wrong side. Draw the thing as the player will see it, and store its mirror image.
 */
export function flipped(picture: Canvas): Canvas {
  const [canvas, c] = newCanvas(picture.width, picture.height);
  c.scale(-1, 1);
  c.drawImage(picture, -picture.width, 0);
  return canvas;
}

/** Scales a picture down to exactly w × h. It halves the size first, because one large step would skip pixels. */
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

/**
 * Draws a picture `k` times larger and shrinks it to w × h, so that its edges get smooth. `draw` uses the units of the
 * result.
 */
export function drawFine(w: number, h: number, draw: (context: SKRSContext2D, k: number) => void, k = 3): Canvas {
  const [fine, context] = newCanvas(w * k, h * k);
  context.scale(k, k);
  draw(context, k);
  return shrinkTo(fine, w, h);
}
