import type { Context } from '../../../base/canvas.ts';
import { chance } from '../../../base/chance.ts';
import { TAU } from '../../../base/maths.ts';
import { cumulus } from './clouds.ts';

export function wash(g: Context, w: number, h: number, colours: readonly string[], stops?: readonly number[]): void {
  const fill = g.createLinearGradient(0, 0, 0, h);
  colours.forEach((c, i) => {
    fill.addColorStop(stops?.[i] ?? i / (colours.length - 1), c);
  });
  g.fillStyle = fill;
  g.fillRect(0, 0, w, h);
}

export function drawStars(g: Context, w: number, h: number, count: number, size = 1): void {
  const r = chance('stars');
  for (let i = 0; i < count; i++) {
    g.fillStyle = `rgba(255,255,255,${r() * 0.8})`;
    g.beginPath();
    g.arc(r() * w, r() * h, r.range(0.3, 0.9) * size, 0, TAU);
    g.fill();
  }
}

/** Position of each cloud as shares of the sky, its size, and the seed for its form. */
const CLOUDS = [
  [0.16, 0.34, 1, 'day 16'],
  [0.52, 0.18, 0.8, 'day 6'],
  [0.86, 0.42, 1.1, 'day 14'],
] as const;

/** A day sky with three clouds or a night sky with stars, down to the horizon. */
export function drawSky(g: Context, w: number, h: number, horizon: number, night = false): void {
  horizon = Math.max(1, horizon); // the camera might not see any sky
  const colours = night ? ['#060b2c', '#15246a', '#3a4fa8'] : ['#2f8df0', '#7cc4fb', '#d6f0ff'];
  wash(g, w, h, [...colours, colours[2]!], [0, ...[0.62, 1].map((t) => Math.min(1, (t * horizon) / h)), 1]);
  if (night) {
    drawStars(g, w, horizon * 0.8, w / 5);
    return;
  }
  for (const [x, y, k, form] of CLOUDS) {
    const cloud = cumulus(Math.min(horizon, w * 0.42) * 0.15 * k, '#8fb9ea', form);
    g.drawImage(cloud, x * w - cloud.width / 2, y * horizon - cloud.height * 0.8);
  }
}
