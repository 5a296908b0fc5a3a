import { newCanvas } from '../../../art/base/canvas.ts';
import { linear, toByte } from '../../../art/base/colour.ts';
import { clamp, lerp, mix3, smooth, type Vec3 } from '../../../art/base/maths.ts';
import { layeredNoise } from '../../../art/base/noise.ts';
import { type Draw, grid, type Recipe } from '../../../art/recipe.ts';
import { burst, sparks } from '../../../art/ui/firework.ts';
import { type PuffLook, puffFrames, tyreSmoke } from '../../../art/world/effects/puff.ts';

/** Thin smoke, which doesn't hide the trucks. */
const smoke: PuffLook = { ...tyreSmoke, thick: 0.55 };
/** Dark clouds from the upright exhaust pipes. */
const exhaust: PuffLook = {
  ...tyreSmoke,
  seed: 'pipes',
  lit: ['#8b90a8', '#b9bfd0'],
  shade: ['#3a3e55', '#7d839b'],
  size: 0.2,
  spread: 0.24,
  thick: 0.6,
  clouds: 9,
};

const FIREWORKS = [
  sparks('first', [
    [11, 34, 1.8, '#4CC7F4'],
    [15, 56, 2, '#FFC93A'],
    [18, 76, 2, '#FF6A3D'],
  ]),
  sparks('second', [
    [10, 30, 1.8, '#FFF3B0'],
    [14, 52, 2, '#7CF06A'],
    [18, 74, 2, '#FF5D9E'],
  ]),
];

const SPRAY = { w: 299, h: 94, frames: 12 };
/** Pixels that the dust moves during all frames. Then the animation repeats. */
const ROUND = 110;
const [LIT, SHADE] = ['#f6e2bf', '#c08f5e'].map(linear) as [Vec3, Vec3];

/** Noise that repeats after `ROUND` pixels. */
function billow(x: number, y: number): number {
  const at = ((x % ROUND) + ROUND) % ROUND;
  const sample = (along: number) => layeredNoise(along / 30, y / 24, 5, 3);
  return lerp(sample(at), sample(at - ROUND), at / ROUND);
}

/** Dirt that flies from the wheels at the right edge to the left. On its way it gets higher and thinner. */
const spray =
  (frame: number): Draw =>
  () => {
    const { w, h, frames } = SPRAY;
    const [canvas, context] = newCanvas(w, h);
    const image = context.createImageData(w, h);
    for (let y = 0; y < h; y++)
      for (let x = 0; x < w; x++) {
        const way = (w - 8 - x) / (w - 12);
        if (way <= 0 || way >= 1) continue;
        const up = (h - 4 - y) / (14 + 80 * way ** 0.6);
        const cloud = billow(x + (frame / frames) * ROUND, y) * 1.15 + 0.6 - 0.85 * Math.abs(up - 0.3) - 0.55 * way;
        const alpha = smooth(0.42, 0.62, cloud) * smooth(0, 0.08, way) * smooth(1, 0.55, way) * smooth(-0.02, 0.22, up);
        const colour = mix3(SHADE, LIT, clamp(0.25 + up * 0.9 + (cloud - 0.7) * 0.8));
        const o = (y * w + x) * 4;
        for (let n = 0; n < 3; n++) image.data[o + n] = toByte(colour[n]!);
        image.data[o + 3] = 215 * alpha;
      }
    context.putImageData(image, 0, 0);
    return canvas;
  };

const frames = (count: number, make: (i: number) => Draw) => Array.from({ length: count }, (_, i) => make(i));

export default [
  grid({ file: 'images/exhaust_169x155.webp', w: 169, h: 155, columns: 4, frames: puffFrames(exhaust, 169, 155, 11) }),
  grid({ file: 'images/smoke_81x83.webp', w: 81, h: 83, columns: 5, frames: puffFrames(smoke, 81, 83, 13) }),
  grid({ file: 'images/dustSpray_299x94.webp', w: 299, h: 94, columns: 3, frames: frames(SPRAY.frames, spray) }),
  ...FIREWORKS.map((all, i) =>
    grid({
      file: `images/firework${i}_175x175.png`,
      w: 175,
      h: 175,
      columns: 6,
      frames: frames(30, (frame) => burst(175, all, frame, 30)),
    }),
  ),
] satisfies Recipe[];
