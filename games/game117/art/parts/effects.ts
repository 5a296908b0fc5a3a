import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { chance } from '../../../../art/base/chance.ts';
import { TAU } from '../../../../art/base/maths.ts';

// Effects that cover the whole canvas, but leave the middle of the road clear.

/** Streaks of air that fly outwards from the horizon while the bike rides in a slipstream. */
export function whoosh(w = 800, h = 560): Canvas {
  const r = chance('wake');
  const [canvas, g] = newCanvas(w, h);
  g.translate(w / 2, h / 2);
  g.scale(1, h / w);
  const far = w * 0.75;
  for (let i = 0; i < 84; i++) {
    const turn = (i / 84) * TAU + r.range(-0.03, 0.03);
    const from = w * r.range(0.33, 0.5);
    const half = r.range(0.003, 0.014);
    // No streaks at the bottom, where the rider is.
    if (Math.abs(turn - TAU / 4) < 0.55) continue;
    const fill = g.createLinearGradient(
      Math.cos(turn) * from,
      Math.sin(turn) * from,
      Math.cos(turn) * far,
      Math.sin(turn) * far,
    );
    fill.addColorStop(0, 'rgba(255,255,255,0)');
    fill.addColorStop(1, `rgba(255,255,255,${r.range(0.4, 0.95)})`);
    g.fillStyle = fill;
    g.beginPath();
    g.moveTo(Math.cos(turn) * from, Math.sin(turn) * from);
    g.lineTo(Math.cos(turn - half) * far, Math.sin(turn - half) * far);
    g.lineTo(Math.cos(turn + half) * far, Math.sin(turn + half) * far);
    g.fill();
  }
  return canvas;
}

/**
 * Warm light around a sun at the upper edge. The game stretches the picture to the canvas, which can be upright or
 * wide: a square suits both.
 */
export function sun(w = 420, h = 420): Canvas {
  const [canvas, g] = newCanvas(w, h);
  const spot = (x: number, y: number, r: number, stops: readonly [number, string][]) => {
    const fill = g.createRadialGradient(x, y, 0, x, y, r);
    for (const [at, colour] of stops) fill.addColorStop(at, colour);
    g.fillStyle = fill;
    g.fillRect(0, 0, w, h);
  };
  spot(w / 2, h * 0.07, w * 0.49, [
    [0, 'rgba(255,252,236,.95)'],
    [0.08, 'rgba(255,248,222,.8)'],
    [0.2, 'rgba(255,246,220,.34)'],
    [0.5, 'rgba(255,250,236,.12)'],
    [1, 'rgba(255,252,244,0)'],
  ]);
  return canvas;
}

/** The flash of a crash: red light that is weakest in the middle, and splinters that fly outwards. */
export function crash(size = 512): Canvas {
  const r = chance('crash');
  const [canvas, g] = newCanvas(size, size);
  const middle = size / 2;
  const fill = g.createRadialGradient(middle, middle, size * 0.12, middle, middle, size * 0.72);
  fill.addColorStop(0, 'rgba(255,240,200,.16)');
  fill.addColorStop(0.4, 'rgba(255,90,50,.3)');
  fill.addColorStop(1, 'rgba(196,12,40,.78)');
  g.fillStyle = fill;
  g.fillRect(0, 0, size, size);
  g.translate(middle, middle);
  for (let i = 0; i < 46; i++) {
    const turn = r() * TAU;
    const from = size * r.range(0.2, 0.42);
    const long = size * r.range(0.08, 0.3);
    const half = r.range(0.006, 0.022);
    g.fillStyle = `rgba(255,${Math.round(r.range(200, 250))},${Math.round(r.range(130, 220))},${r.range(0.35, 0.85)})`;
    g.beginPath();
    g.moveTo(Math.cos(turn) * from, Math.sin(turn) * from);
    g.lineTo(Math.cos(turn - half) * (from + long), Math.sin(turn - half) * (from + long));
    g.lineTo(Math.cos(turn + half) * (from + long), Math.sin(turn + half) * (from + long));
    g.fill();
  }
  return canvas;
}
