import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { drawing, INK, roundRect } from '../../../../art/ui/index.ts';
import { AREAS, SKIES } from './areas.ts';
import { type Piece, ROADSIDE } from './roadside.ts';
import { SKY, skyPicture } from './sky.ts';

/**
 * Objects beside the road in each area, the farthest first. Place across the picture, foot and height are shares of its
 * size.
 */
type Thing = readonly [piece: Piece, x: number, foot: number, high: number];
const THINGS: readonly (readonly Thing[])[] = [
  [
    ['scenery00', 0.16, 0.62, 0.3],
    ['scenery01', 0.86, 0.66, 0.36],
  ],
  [
    ['scenery20', 0.2, 0.66, 0.42],
    ['scenery10r', 0.86, 0.72, 0.4],
    ['scenery20', 0.05, 0.78, 0.62],
  ],
  [
    ['scenery21', 0.28, 0.6, 0.34],
    ['scenery21', 0.76, 0.62, 0.4],
    ['scenery20', 0.1, 0.76, 0.56],
    ['scenery21', 0.95, 0.78, 0.66],
  ],
  [
    ['scenery33', 0.3, 0.6, 0.26],
    ['scenery31', 0.78, 0.68, 0.6],
    ['scenery30', 0.1, 0.74, 0.5],
  ],
  [
    ['scenery41', 0.28, 0.6, 0.32],
    ['scenery40', 0.76, 0.63, 0.42],
    ['scenery40', 0.08, 0.78, 0.62],
    ['scenery41', 0.96, 0.8, 0.66],
  ],
];

/**
 * A view straight along the road of an area. `half` is half the road's width at the lower edge, as a share of the
 * picture's width.
 */
export function view(area: number, w: number, h: number, things = THINGS[area]!, half = 0.5): Canvas {
  const [canvas, g] = newCanvas(w, h);
  const sky = skyPicture([1, 1, 2, 3, 4][area]!);
  const { ground, tarmac } = AREAS[area]!;
  const horizon = h * 0.55;
  const k = w / (SKY.w * 0.62);
  g.fillStyle = SKIES[1]!.top;
  g.fillRect(0, 0, w, h);
  g.fillStyle = ground;
  g.fillRect(0, horizon, w, h);
  g.drawImage(sky, -SKY.w * 0.1 * k, horizon - (SKY.h - SKY.below) * k, SKY.w * k, SKY.h * k);
  const wide = (y: number) => ((y - horizon) / (h - horizon)) * w * half + 2;
  const fill = g.createLinearGradient(0, horizon, 0, h);
  fill.addColorStop(0, tarmac[0]);
  fill.addColorStop(1, tarmac[1]);
  const band = (from: number, to: number, left: number, right: number) => {
    g.beginPath();
    g.moveTo(w / 2 + wide(from) * left, from);
    g.lineTo(w / 2 + wide(from) * right, from);
    g.lineTo(w / 2 + wide(to) * right, to);
    g.lineTo(w / 2 + wide(to) * left, to);
    g.fill();
  };
  g.fillStyle = fill;
  band(horizon, h, -1, 1);
  g.fillStyle = '#ffffff';
  band(horizon, h, -0.93, -0.88);
  band(horizon, h, 0.88, 0.93);
  for (const [from, to] of [
    [0.08, 0.15],
    [0.24, 0.38],
    [0.56, 0.86],
  ] as const)
    band(horizon + (h - horizon) * from, horizon + (h - horizon) * to, -0.035, 0.035);
  for (const [piece, x, foot, high] of things) {
    const thing = ROADSIDE[piece]();
    const size = (high * h) / thing.height;
    g.drawImage(thing, x * w - (thing.width * size) / 2, foot * h - thing.height * size, thing.width * size, high * h);
  }
  return canvas;
}

/** A postcard of an area, for the result screens. */
export const postcard = (area: number): Draw =>
  drawing(142, 138, (paper) => {
    const frame = roundRect(3, 3, 136, 130, 14);
    const g = paper.at();
    g.fillStyle = INK;
    g.fill(roundRect(0, 0, 142, 137, 16));
    g.fillStyle = '#FFF8E6';
    g.fill(frame);
    g.save();
    g.clip(roundRect(8, 8, 126, 120, 10));
    g.drawImage(view(area, 504, 480), 8, 8, 126, 120);
    g.restore();
  });
