import { type Canvas, newCanvas } from '../../base/canvas.ts';
import { linear, toByte } from '../../base/colour.ts';
import { clamp, mix3, smooth } from '../../base/maths.ts';
import { noise } from '../../base/noise.ts';

const HEAT = ['#5b2bff', '#2f6bff', '#35c8ff', '#d8fbff', '#ffffff'].map(linear);

/** The flame of a nitro boost, with its root at the right edge: violet tips, a blue body and a white core. */
export function nitroJet(w: number, h: number, k = 1): Canvas {
  const [canvas, context] = newCanvas(w * k, h * k);
  const image = context.createImageData(canvas.width, canvas.height);
  for (let j = 0; j < canvas.height; j++)
    for (let i = 0; i < canvas.width; i++) {
      const u = (i + 0.5) / canvas.width;
      const v = ((j + 0.5) / canvas.height) * 2 - 1;
      const half = 0.94 * u ** 0.55 * (1 - 0.72 * smooth(0.82, 1, u));
      const lick = 0.16 * (noise(u * 9, v * 1.2 + 3) - 0.5);
      const d = Math.abs(v + lick * (1 - u)) / Math.max(0.02, half);
      const diamonds = 0.1 * Math.sin(u * 40) * smooth(0.4, 0.9, u);
      const heat = clamp((1 - d) * (0.45 + u * 1.15) + diamonds) * (HEAT.length - 1);
      const step = Math.min(HEAT.length - 2, Math.floor(heat));
      const colour = mix3(HEAT[step]!, HEAT[step + 1]!, heat - step);
      const o = (j * canvas.width + i) * 4;
      for (let n = 0; n < 3; n++) image.data[o + n] = toByte(colour[n]!);
      image.data[o + 3] = 255 * smooth(1, 0.55, d) * smooth(0, 0.3, u);
    }
  context.putImageData(image, 0, 0);
  return canvas;
}
