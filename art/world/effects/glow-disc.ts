import { type Canvas, newCanvas } from '../../base/canvas.ts';

/** A soft glowing disc, for the trail of a fast ball. */
export function glowDisc(size: number, colour = '255,236,140'): Canvas {
  const [canvas, g] = newCanvas(size, size);
  const r = size / 2;
  const soft = g.createRadialGradient(r, r, 0, r, r, r);
  soft.addColorStop(0, 'rgba(255,255,250,.95)');
  soft.addColorStop(0.45, 'rgba(255,255,236,.7)');
  soft.addColorStop(0.68, `rgba(${colour},.4)`);
  soft.addColorStop(1, `rgba(${colour},0)`);
  g.fillStyle = soft;
  g.fillRect(0, 0, size, size);
  return canvas;
}
