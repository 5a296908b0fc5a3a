import type { Matrix, Rectangle, Texture } from 'pixi.js';

/** A picture as pixels of four bytes each. */
export interface Pixels {
  width: number;
  height: number;
  data: Uint32Array;
}

const NOTHING: Pixels = { width: 1, height: 1, data: new Uint32Array(1) };

/** Draws a picture in its untrimmed size, with `k` pixels per unit. A picture that isn't loaded draws nothing. */
export function drawPicture(
  target: CanvasRenderingContext2D,
  { source, frame, trim }: Texture,
  x = 0,
  y = 0,
  k = 1,
): void {
  if (!source.resource) return;
  const from = source.resolution;
  target.drawImage(
    source.resource as CanvasImageSource,
    frame.x * from,
    frame.y * from,
    frame.width * from,
    frame.height * from,
    x + (trim?.x ?? 0) * k,
    y + (trim?.y ?? 0) * k,
    frame.width * k,
    frame.height * k,
  );
}

/** Returns a copy of a picture in its untrimmed size. */
export function copyPicture(texture: Texture, density = 1): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = Math.ceil(texture.orig.width * density);
  canvas.height = Math.ceil(texture.orig.height * density);
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (context) drawPicture(context, texture, 0, 0, density);
  return canvas;
}

/**
 * Reads the pixels of a picture in its untrimmed size, `density` per unit. Returns a single transparent pixel if the
 * picture isn't loaded, or if the page was opened as a file and isn't allowed to read it.
 */
export function readPixels(texture: Texture, density = texture.source.resolution): Pixels {
  try {
    if (!texture.source.resource) return NOTHING;
    const canvas = copyPicture(texture, density);
    const { width, height } = canvas;
    const { data } = canvas.getContext('2d')!.getImageData(0, 0, width, height);
    return { width, height, data: new Uint32Array(data.buffer) };
  } catch {
    return NOTHING;
  }
}

/** The alpha of a point, from 0 to 255. Points outside the picture are transparent. */
export function alphaAt({ width, height, data }: Pixels, x: number, y: number): number {
  const [column, row] = [Math.round(x), Math.round(y)];
  const isInside = column >= 0 && column < width && row >= 0 && row < height;
  return isInside ? data[row * width + column]! >>> 24 : 0;
}

interface PlacedPixels {
  pixels: Pixels;
  place: Matrix;
}

/** Whether there is a point in the area at which both placed pictures have an alpha of at least `threshold`. */
export function pixelsMeet(
  pictures: readonly PlacedPixels[],
  { x: left, y: top, width, height }: Pick<Rectangle, 'x' | 'y' | 'width' | 'height'>,
  threshold: number,
  step = 1,
): boolean {
  const seen = pictures.map(({ pixels, place }) => ({ pixels, back: place.clone().invert() }));
  for (let x = 0; x < width; x += step)
    for (let y = 0; y < height; y += step) {
      const at = { x: left + x, y: top + y };
      const isFilled = ({ pixels, back }: (typeof seen)[number]) => {
        const own = back.apply(at);
        return alphaAt(pixels, own.x, own.y) >= threshold;
      };
      if (seen.every(isFilled)) return true;
    }
  return false;
}
