import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { chance } from '../../../../art/base/chance.ts';
import { rgb } from '../../../../art/base/colour.ts';
import { clamp, mix3, smooth, type Vec3 } from '../../../../art/base/maths.ts';
import { PERIOD, ROAD_WIDTH } from '../../rules/perspective.ts';
import { AREAS } from './areas.ts';
import { alongRoad } from './around.ts';

// The land beside the road, seen from above and as wide as the road. Its moving patches and tufts show the speed.

/** Noise that also repeats sideways without a seam. */
function patches(x: number, y: number, wide: number, turns: number): number {
  const share = smooth(0, ROAD_WIDTH / 2, x);
  return alongRoad(x / wide, y, turns) * share + alongRoad((x + ROAD_WIDTH) / wide, y, turns) * (1 - share);
}

export function groundPicture(area: number): Canvas {
  const { ground, tufts } = AREAS[area]!;
  const base = rgb(ground);
  const [light, dark, tuft] = tufts.map(rgb) as [Vec3, Vec3, Vec3];
  const [canvas, g] = newCanvas(ROAD_WIDTH, PERIOD);
  const image = g.createImageData(ROAD_WIDTH, PERIOD);
  for (let y = 0; y < PERIOD; y++)
    for (let x = 0; x < ROAD_WIDTH; x++) {
      const patch = patches(x, y, 60, 26) - 0.5;
      const fine = patches(x, y, 17, 90) - 0.5;
      let c = mix3(base, patch > 0 ? light : dark, clamp(Math.abs(patch) * 2.2));
      c = mix3(c, fine > 0 ? light : dark, clamp(Math.abs(fine) * 0.9));
      const i = (y * ROAD_WIDTH + x) * 4;
      for (let k = 0; k < 3; k++) image.data[i + k] = c[k]! * 255;
      image.data[i + 3] = 255;
    }
  g.putImageData(image, 0, 0);
  const r = chance(`tufts ${area}`);
  const [red, green, blue] = tuft.map((v) => Math.round(v * 255));
  for (let i = 0; i < 420; i++) {
    const [x, y, w, h] = [r() * ROAD_WIDTH, r() * PERIOD, r.range(3, 9), r.range(1.2, 3.4)];
    g.fillStyle = `rgba(${red},${green},${blue},${r.range(0.25, 0.7)})`;
    for (const dx of [-ROAD_WIDTH, 0, ROAD_WIDTH])
      for (const dy of [-PERIOD, 0, PERIOD]) {
        g.beginPath();
        g.ellipse(x + dx, y + dy, w, h, 0, 0, 7);
        g.fill();
      }
  }
  return canvas;
}
