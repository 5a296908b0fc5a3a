import { type Context, newCanvas } from '../../base/canvas.ts';
import { chance } from '../../base/chance.ts';
import { TAU } from '../../base/maths.ts';

export function wash(g: Context, w: number, h: number, colours: readonly string[], stops?: readonly number[]): void {
  const fill = g.createLinearGradient(0, 0, 0, h);
  colours.forEach((c, i) => {
    fill.addColorStop(stops?.[i] ?? i / (colours.length - 1), c);
  });
  g.fillStyle = fill;
  g.fillRect(0, 0, w, h);
}

/** x and y as shares of the sky, size. */
const CLOUDS = [
  [0.16, 0.34, 1],
  [0.52, 0.18, 0.8],
  [0.86, 0.42, 1.1],
] as const;

/** A day sky with three clouds or a night sky with stars, down to the horizon. */
export function drawSky(g: Context, w: number, h: number, horizon: number, night = false): void {
  const r = chance(night ? 'stars' : 'clouds');
  const colours = night ? ['#060b2c', '#15246a', '#3a4fa8'] : ['#2f8df0', '#7cc4fb', '#d6f0ff'];
  wash(g, w, h, [...colours, colours[2]!], [0, ...[0.62, 1].map((t) => Math.min(1, (t * horizon) / h)), 1]);
  if (night) {
    for (let i = 0; i < w / 5; i++) {
      g.fillStyle = `rgba(255,255,255,${r() * 0.8})`;
      const size = r.range(0.4, 1.3);
      g.fillRect(r() * w, r() * horizon * 0.8, size, size);
    }
    return;
  }
  for (const [cx, cy, k] of CLOUDS) {
    const size = Math.min(horizon, w * 0.42) * 0.15 * k;
    const x = cx * w;
    const y = cy * horizon;
    const [cloud, c] = newCanvas(w, h);
    c.fillStyle = '#fff';
    for (let i = 0; i < 13; i++) {
      const a = (i / 12 - 0.5) * 2;
      const puff = size * (0.95 - Math.abs(a) * 0.62) * r.range(0.7, 1.2);
      c.beginPath();
      c.arc(x + a * size * 2.7, y - puff * 0.55 - r() * size * 0.2, puff, 0, TAU);
      c.fill();
    }
    c.clearRect(0, y, w, h);
    c.globalCompositeOperation = 'source-atop';
    const shade = c.createLinearGradient(0, y - size * 1.5, 0, y);
    shade.addColorStop(0, '#ffffff');
    shade.addColorStop(0.55, '#f3f9ff');
    shade.addColorStop(1, '#b9d9f4');
    c.fillStyle = shade;
    c.fillRect(0, 0, w, h);
    g.globalAlpha = 0.95;
    g.drawImage(cloud, 0, 0);
    g.globalAlpha = 1;
  }
}
