import { newCanvas } from '../../../art/base/canvas.ts';
import { clamp } from '../../../art/base/maths.ts';
import { type Draw, grid, type Recipe } from '../../../art/recipe.ts';
import { burst, sparks } from '../../../art/ui/firework.ts';
import { dust, type PuffLook, puff, puffFrames, tyreSmoke } from '../../../art/world/effects/puff.ts';

/** Thin: trucks are seen through it. */
const smoke: PuffLook = { ...tyreSmoke, thick: 0.55 };
/** Dark clouds from upright pipes. */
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

const SPRAY = { w: 299, h: 94, frames: 12, clouds: 7 };

/** Dirt that flies from the wheels at the right edge to the left, and settles there; the last frame leads to the first. */
const spray =
  (frame: number): Draw =>
  () => {
    const { w, h, frames, clouds } = SPRAY;
    const [canvas, context] = newCanvas(w, h);
    for (let i = clouds - 1; i >= 0; i--) {
      const age = (i + frame / frames) / clouds;
      const size = 34 + 58 * age ** 0.7;
      context.globalAlpha = clamp(1.25 - age * 1.15);
      context.drawImage(
        puff({ ...dust, thick: 0.8 }, size, size, 0.15 + 0.75 * age),
        w - 30 - (w - 62) * age ** 0.85 - size / 2,
        h - size * 0.82 - 6 * Math.sin(age * 3),
      );
    }
    return canvas;
  };

const frames = (count: number, make: (i: number) => Draw) => Array.from({ length: count }, (_, i) => make(i));

export default [
  grid({ file: 'images/exhaust_169x155.png', w: 169, h: 155, columns: 4, frames: puffFrames(exhaust, 169, 155, 11) }),
  grid({ file: 'images/smoke_81x83.png', w: 81, h: 83, columns: 5, frames: puffFrames(smoke, 81, 83, 13) }),
  grid({ file: 'images/dustSpray_299x94.png', w: 299, h: 94, columns: 3, frames: frames(SPRAY.frames, spray) }),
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
