import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { rgb } from '../../../../art/base/colour.ts';
import { clamp, mix3, smooth, TAU, type Vec3 } from '../../../../art/base/maths.ts';
import { layeredNoise } from '../../../../art/base/noise.ts';
import { SKIES } from './areas.ts';

/**
 * The panorama repeats after `SKY_PERIOD` pixels. Its lowest `BELOW` pixels are under the horizon, over the far end of
 * the road.
 */
const SKY_PERIOD = 525;
const BELOW = 131.25;
const HIGH = 560;
/** Pixels of the picture for each pixel of the game. */
const FINE = 2;
export const SKY = { w: SKY_PERIOD * FINE, h: HIGH * FINE, below: BELOW * FINE };
const HORIZON = HIGH - BELOW;

/** Noise across the panorama that repeats after one period without a seam. */
const around = (x: number, wide: number, y: number, seed: number) => {
  const a = (x / SKY_PERIOD) * TAU;
  const r = SKY_PERIOD / TAU / wide;
  return layeredNoise(seed + Math.cos(a) * r, seed + Math.sin(a) * r, y, 4);
};

interface Range {
  colour: Vec3;
  high: number;
  wide: number;
  seed: number;
}

/** A band of clouds: height of its middle above the horizon, half its own height, and size of its puffs. */
interface CloudBand {
  at: number;
  half: number;
  wide: number;
  tall: number;
  cover: number;
}
/** The low clouds are visible beside the road, the high ones only on upright phones. */
const CLOUDS: readonly CloudBand[] = [
  { at: 50, half: 26, wide: 46, tall: 17, cover: 0.92 },
  { at: 215, half: 80, wide: 84, tall: 34, cover: 0.85 },
];
/** Thickness of a band of clouds at a point. The cloud is visible where this is above 0. */
function cloudAt({ at, half, wide, tall }: CloudBand, x: number, up: number, seed: number): number {
  const level = 1 - Math.abs(up - at) / half;
  return level < -1 ? -1 : around(x, wide, up / tall, 90 + at + seed) + level * 0.2 - 0.62;
}

export function skyPicture(number: number): Canvas {
  const sky = SKIES[number]!;
  const [top, high, low, haze] = [sky.top, sky.high, sky.low, sky.haze].map(rgb) as [Vec3, Vec3, Vec3, Vec3];
  const ranges: Range[] = [
    { colour: rgb(sky.hills[0]), high: 34, wide: 62, seed: 21 + number },
    { colour: rgb(sky.hills[1]), high: 21, wide: 40, seed: 57 + number },
  ];
  const [canvas, g] = newCanvas(SKY.w, SKY.h);
  const image = g.createImageData(SKY.w, SKY.h);
  for (let column = 0; column < SKY.w; column++) {
    const x = (column / SKY.w) * SKY_PERIOD;
    const tops = ranges.map(({ high: h, wide, seed }) => h * clamp(around(x, wide, 0, seed) * 2.1 - 0.5, 0.1, 1));
    for (let row = 0; row < SKY.h; row++) {
      const up = HORIZON - row / FINE;
      let c = mix3(mix3(low, high, smooth(6, 74, up)), top, smooth(130, HORIZON - 4, up));
      for (const layer of CLOUDS) {
        const cloud = cloudAt(layer, x, up, number);
        if (cloud <= 0) continue;
        const lit = clamp(
          0.62 + ((cloud - cloudAt(layer, x - layer.tall / 3, up + layer.tall / 3, number)) * 85) / layer.tall,
        );
        c = mix3(c, mix3(mix3(haze, high, 0.4), [1, 1, 1], lit), smooth(0, 0.07, cloud) * layer.cover);
      }
      ranges.forEach(({ colour, high: h, wide, seed }, i) => {
        const under = tops[i]! - up;
        if (under < -0.7) return;
        // Gullies run down from the ridge. Their left sides are lit.
        const gully = (at: number) => around(at, wide * 0.34, up / 16, seed + 5);
        const slope = (gully(x + 2) - gully(x - 2)) * 1.5;
        const lit = mix3(colour, haze, clamp(0.12 + slope, 0, 0.34));
        c = mix3(c, mix3(lit, haze, smooth(h * 0.75, -2, up) * 0.85), smooth(-0.7, 0.7, under));
      });
      // Below the horizon there is only haze, which fades out over the road.
      let cover = 1;
      if (up < 0) {
        c = haze;
        cover = 0.92 * smooth(-24, 0, up) ** 1.6;
      }
      const k = (row * SKY.w + column) * 4;
      for (let j = 0; j < 3; j++) image.data[k + j] = c[j]! * 255;
      image.data[k + 3] = cover * 255;
    }
  }
  g.putImageData(image, 0, 0);
  return canvas;
}
