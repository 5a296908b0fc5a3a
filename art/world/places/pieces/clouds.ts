import { type Canvas, type Context, newCanvas } from '../../../base/canvas.ts';
import { chance } from '../../../base/chance.ts';
import { rgb } from '../../../base/colour.ts';
import { clamp, smooth } from '../../../base/maths.ts';
import { layeredNoise } from '../../../base/noise.ts';

/** Width of the soft border between two puffs, as a share of the cloud's size. */
const MELT = 0.16;

/** A cloud of soft puffs with a flat base, lit from the upper left. `size` is half its height. */
export function cumulus(size: number, tint: string, seed: string): Canvas {
  const r = chance(seed);
  const w = Math.ceil(size * 7);
  const h = Math.ceil(size * 3.2);
  const foot = h - size * 0.7;
  const puffs = Array.from({ length: 19 }, (_, i) => {
    const along = ((i * 0.618 + r() * 0.2) % 1) * 2 - 1;
    const room = (1 - along * along) ** 0.7;
    return {
      x: w / 2 + along * size * 2.6,
      y: foot - r() * room * size * 1.35 - size * 0.1,
      r: size * (0.3 + room * 0.5) * r.range(0.7, 1.1),
    };
  });
  const heights = new Float32Array(w * h);
  const soft = size * MELT;
  for (let y = 0; y < h; y++)
    for (let x = 0; x < w; x++) {
      const billow = (layeredNoise((x / size) * 2.6, (y / size) * 2.6, 5, 3) - 0.5) * size * 0.5;
      let sum = 0;
      for (const p of puffs) {
        const d = p.r + billow * 0.6 - Math.hypot(x - p.x, (y - p.y) * 1.1);
        if (d > -3 * soft) sum += Math.exp(d / soft);
      }
      heights[y * w + x] = sum > 0 ? soft * Math.log(sum) : -size;
    }
  const [canvas, g] = newCanvas(w, h);
  const image = g.createImageData(w, h);
  const shade = rgb(tint);
  for (let y = 1; y < h - 1; y++)
    for (let x = 1; x < w - 1; x++) {
      const o = y * w + x;
      const inside = heights[o]!;
      const cover = smooth(0, size * 0.16, inside) * smooth(foot + size * 0.32, foot - size * 0.3, y);
      if (cover <= 0) continue;
      const slopeX = heights[o + 1]! - heights[o - 1]!;
      const slopeY = heights[o + w]! - heights[o - w]!;
      const bulge = 1 / (1 + (inside / size) * 2.2);
      const lit = 0.62 + (slopeX * 0.2 + slopeY * 0.3) * bulge;
      const t = clamp(
        lit * smooth(foot + size * 0.2, foot - size * 1.5, y) * 0.85 + 0.32 * smooth(0.9, 0, inside / size),
      );
      for (let k = 0; k < 3; k++) image.data[o * 4 + k] = 255 * (shade[k]! + (1 - shade[k]!) * smooth(-0.1, 0.72, t));
      image.data[o * 4 + 3] = 255 * cover;
    }
  g.putImageData(image, 0, 0);
  return canvas;
}

/** Rows of clouds that get smaller and paler towards the horizon. `y`: 0 is the top of the sky, 1 the horizon. */
const ROWS = [
  { y: 0.88, size: 7, count: 8, alpha: 0.55 },
  { y: 0.76, size: 14, count: 5, alpha: 0.8 },
  { y: 0.54, size: 27, count: 4, alpha: 0.95 },
  { y: 0.24, size: 46, count: 3, alpha: 1 },
];

export function drawClouds(g: Context, w: number, horizon: number, unit: number, tint: string, seed: string): void {
  const r = chance(seed);
  for (const [row, { y, size, count, alpha }] of ROWS.entries())
    for (let i = 0; i < count; i++) {
      const cloud = cumulus(size * unit * r.range(0.7, 1.2), tint, `${seed} ${row} ${i}`);
      const x = ((i + r.range(0.2, 0.8)) / count) * w;
      g.globalAlpha = alpha;
      g.drawImage(cloud, x - cloud.width / 2, horizon * (y + r.sign() * 0.045) - cloud.height * 0.78);
    }
  g.globalAlpha = 1;
}
