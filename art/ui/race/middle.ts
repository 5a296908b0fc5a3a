import { type Canvas, newCanvas } from '../../base/canvas.ts';
import type { Draw } from '../../recipe.ts';

/**
 * A picture in the middle of a frame of w × h pixels. Games place such frames by their middle, so the pictures in them
 * can have different sizes.
 */
export const inMiddle =
  (w: number, h: number, make: () => Canvas | Promise<Canvas>): Draw =>
  async () => {
    const picture = await make();
    if (picture.width > w || picture.height > h)
      throw new Error(`a picture of ${picture.width} × ${picture.height} is too large for its frame`);
    const [canvas, context] = newCanvas(w, h);
    context.drawImage(picture, (w - picture.width) / 2, (h - picture.height) / 2);
    return canvas;
  };
