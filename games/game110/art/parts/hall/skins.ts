import { newCanvas } from '../../../../../art/base/canvas.ts';
import { linear, mix, toByte } from '../../../../../art/base/colour.ts';
import { smooth, unit3, type Vec3 } from '../../../../../art/base/maths.ts';
import { layeredNoise } from '../../../../../art/base/noise.ts';
import type { Skin } from '../../../scene/skins.ts';

/** Directions of the three holes: two fingers and the thumb. */
const HOLES = (
  [
    [-0.17, 0.86, 0.49],
    [0.17, 0.86, 0.49],
    [0.03, 0.99, -0.05],
  ] as Vec3[]
).map(unit3);

/** The skin as a texture that is wrapped around the ball once. */
export function ballSkin({ colours, grain, stir, crisp = 0 }: Skin, w = 512, h = 256) {
  const [canvas, context] = newCanvas(w, h);
  const image = context.createImageData(w, h);
  const steps = Array.from({ length: 256 }, (_, i) => {
    const at = (i / 256) * (colours.length - 1);
    return linear(mix(colours[Math.floor(at)]!, colours[Math.min(colours.length - 1, Math.floor(at) + 1)]!, at % 1));
  });
  for (let j = 0; j < h; j++)
    for (let i = 0; i < w; i++) {
      const [turn, down] = [((i + 0.5) / w) * 2 * Math.PI, ((j + 0.5) / h) * Math.PI];
      const x = -Math.cos(turn) * Math.sin(down);
      const y = Math.cos(down);
      const z = Math.sin(turn) * Math.sin(down);
      const push = (k: number) => stir * (layeredNoise(x * grain + k, y * grain + 9, z * grain + 5, 2) - 0.5);
      let t = layeredNoise(x * grain + push(20) + 30, y * grain + push(40) + 30, z * grain + push(60) + 30, 3);
      t = smooth(0.28, 0.74, t);
      const whole = Math.round(t * (colours.length - 1)) / (colours.length - 1);
      t += (whole - t) * crisp;
      let dark = 1;
      for (const hole of HOLES) {
        const away = Math.acos(Math.min(1, x * hole[0] + y * hole[1] + z * hole[2]));
        dark = Math.min(dark, 0.1 + 0.9 * smooth(0.11, 0.135, away));
      }
      const c = steps[Math.min(255, Math.floor(t * 255))]!;
      for (let k = 0; k < 3; k++) image.data[(j * w + i) * 4 + k] = toByte(c[k]! * dark);
      image.data[(j * w + i) * 4 + 3] = 255;
    }
  context.putImageData(image, 0, 0);
  return canvas;
}
