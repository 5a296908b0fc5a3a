import { type Canvas, newCanvas } from '../../base/canvas.ts';

/**
 * Makes a picture from sums of samples: red, green and blue (0 to 255, multiplied by the cover), then the cover (0 to
 * 1).
 */
export function fromSamples(sum: Float32Array, w: number, h: number): Canvas {
  const [canvas, context] = newCanvas(w, h);
  const image = context.createImageData(w, h);
  const { data } = image;
  for (let i = 0; i < sum.length; i += 4) {
    const cover = sum[i + 3]!;
    if (cover <= 0) continue;
    data[i] = sum[i]! / cover + 0.5;
    data[i + 1] = sum[i + 1]! / cover + 0.5;
    data[i + 2] = sum[i + 2]! / cover + 0.5;
    data[i + 3] = cover * 255 + 0.5;
  }
  context.putImageData(image, 0, 0);
  return canvas;
}
