import { loadImage } from '@napi-rs/canvas';
import sharp from 'sharp';
import { newCanvas } from '../../../../art/base/canvas.ts';
import type { Draw } from '../../../../art/recipe.ts';

/**
 * Gives a picture a palette of its own. With one palette for a whole sheet its pictures show dots, and without any it
 * weighs three times as much. `quality` up to 100: how little the colours may differ.
 */
export const ownColours =
  (draw: Draw, quality = 92, dither = 0): Draw =>
  async () => {
    const drawn = await draw();
    const { width, height } = drawn;
    const png = await sharp(drawn.toBuffer('image/png')).png({ palette: true, quality, dither, effort: 10 }).toBuffer();
    const [canvas, context] = newCanvas(width, height);
    context.drawImage(await loadImage(png), 0, 0);
    return canvas;
  };
