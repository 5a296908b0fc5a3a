import { newCanvas } from '../../../../art/base/canvas.ts';
import { rgba } from '../../../../art/base/colour.ts';
import { TAU } from '../../../../art/base/maths.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { SHADOW } from '../../../../art/ui/index.ts';

type Stop = readonly [at: number, colour: string, strength: number];

/** Soft round light. Each stop sets a colour and its opacity, at a distance from 0 in the middle to 1 at the rim. */
const light =
  (size: number, stops: readonly Stop[]): Draw =>
  () => {
    const [canvas, g] = newCanvas(size, size);
    const fill = g.createRadialGradient(size / 2, size / 2, 0, size / 2, size / 2, size / 2);
    for (const [at, colour, strength] of stops) fill.addColorStop(at, rgba(colour, strength));
    g.fillStyle = fill;
    g.fillRect(0, 0, size, size);
    return canvas;
  };

/** Rays that turn behind a button or a level. Both ends are soft, so that two pictures over each other shimmer. */
export const flare: Draw = async () => {
  const size = 420;
  const [canvas, g] = newCanvas(size, size);
  g.translate(size / 2, size / 2);
  const fill = g.createRadialGradient(0, 0, 0, 0, 0, size / 2);
  fill.addColorStop(0, 'rgba(255,250,200,.95)');
  fill.addColorStop(0.35, 'rgba(255,232,120,.6)');
  fill.addColorStop(1, 'rgba(255,214,60,0)');
  g.fillStyle = fill;
  g.filter = 'blur(2px)';
  const rays = 12;
  for (let i = 0; i < rays; i++) {
    const a = (i / rays) * TAU;
    const half = TAU / rays / (i % 2 ? 5 : 3.2);
    g.beginPath();
    g.moveTo(0, 0);
    g.arc(0, 0, size / 2, a - half, a + half);
    g.fill();
  }
  g.filter = 'none';
  const core = await light(Math.round(size * 0.6), [
    [0, '#FFFFE6', 0.8],
    [1, '#FFF096', 0],
  ])();
  g.drawImage(core, -size * 0.3, -size * 0.3);
  return canvas;
};

/** Reflections of the sun in the lens, which float over the start screen. */
export const lensFlare = (kind: number): Draw =>
  [
    light(100, [
      [0, '#FFFFFF', 0.34],
      [0.55, '#FFF3C4', 0.16],
      [0.92, '#FFE9A0', 0.2],
      [1, '#FFE9A0', 0],
    ]),
    light(109, [
      [0, '#CFF6FF', 0.06],
      [0.8, '#BFEFFF', 0.14],
      [0.93, '#FFFFFF', 0.26],
      [1, '#BFEFFF', 0],
    ]),
    light(91, [
      [0, '#FFE6F0', 0.26],
      [0.9, '#FFC8DC', 0.12],
      [1, '#FFC8DC', 0],
    ]),
  ][kind]!;

/** A gradient that is dark at one edge and transparent at the opposite one. */
const fade =
  (w: number, h: number, from: readonly [x: number, y: number], to: readonly [x: number, y: number]): Draw =>
  () => {
    const [canvas, g] = newCanvas(w, h);
    const fill = g.createLinearGradient(...from, ...to);
    for (let i = 0; i <= 6; i++) fill.addColorStop(i / 6, rgba(SHADOW, 0.62 * (1 - i / 6) ** 1.7));
    g.fillStyle = fill;
    g.fillRect(0, 0, w, h);
    return canvas;
  };

/** The dark upper (−1) or lower (1) edge of the map. The game stretches it to the width of the screen. */
export const mapEdge = (w: number, h: number, side: number): Draw =>
  side < 0 ? fade(w, h, [0, 0], [0, h]) : fade(w, h, [0, h], [0, 0]);

/**
 * The dark left (−1) or right (1) edge of the ground under a flying arrow. The game stretches it to the screen's
 * height.
 */
export const fieldEdge = (w: number, h: number, side: number): Draw =>
  side < 0 ? fade(w, h, [0, 0], [w, 0]) : fade(w, h, [w, 0], [0, 0]);
