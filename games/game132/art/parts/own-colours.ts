import sharp from 'sharp';
import { newCanvas } from '../../../../art/base/canvas.ts';
import type { Draw } from '../../../../art/recipe.ts';

/**
 * Gives a picture a palette of its own. With one palette for a whole sheet its pictures show dots, and without any it
 * weighs three times as much. What is see-through keeps all its colours, or light would fade in steps. `quality` up to
 * 100: how little the others may differ.
 */
export const ownColours =
  (draw: Draw, quality = 92, dither = 0): Draw =>
  async () => {
    const drawn = await draw();
    const { width, height } = drawn;
    const image = drawn.getContext('2d').getImageData(0, 0, width, height);
    const { data } = image;
    const png = await sharp(data, { raw: { width, height, channels: 4 } })
      .png({ palette: true, quality, dither, effort: 10 })
      .toBuffer();
    const few = await sharp(png).ensureAlpha().raw().toBuffer();
    for (let i = 0; i < data.length; i += 4) if (data[i + 3] === 255) data.set(few.subarray(i, i + 3), i);
    const [canvas, context] = newCanvas(width, height);
    context.putImageData(image, 0, 0);
    return canvas;
  };
