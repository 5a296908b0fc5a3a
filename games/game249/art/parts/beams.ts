import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import type { Frame } from '../../../../art/world/places/around.ts';
import { STAGE } from './stage.ts';

/** Background with horizontal blue bands and vertical beams. It may be stretched or mirrored. */
export function beams({ beyondX, beyondY, k }: Frame): Canvas {
  const [canvas, c] = newCanvas(Math.round((STAGE.w + 2 * beyondX) * k), Math.round((STAGE.h + 2 * beyondY) * k));
  c.scale(k, k);
  c.translate(beyondX, beyondY);
  const [left, width] = [-beyondX, STAGE.w + 2 * beyondX];
  const [top, height] = [-beyondY, STAGE.h + 2 * beyondY];
  const fill = c.createLinearGradient(0, 0, 0, STAGE.h);
  for (const [at, colour] of [
    [0, '#141a5e'],
    [0.3, '#2036a0'],
    [0.5, '#2c4cc4'],
    [0.7, '#2036a0'],
    [1, '#141a5e'],
  ] as const)
    fill.addColorStop(at, colour);
  c.fillStyle = fill;
  c.fillRect(left, top, width, height);
  c.globalCompositeOperation = 'lighter';
  const half = 38;
  for (let x = 40 - 80 * Math.ceil((beyondX + 40) / 80); x < STAGE.w + beyondX + half; x += 80) {
    const beam = c.createLinearGradient(x - half, 0, x + half, 0);
    beam.addColorStop(0, 'rgba(70,130,255,0)');
    beam.addColorStop(0.5, 'rgba(70,130,255,.07)');
    beam.addColorStop(1, 'rgba(70,130,255,0)');
    c.fillStyle = beam;
    c.fillRect(x - half, top, 2 * half, height);
  }
  return canvas;
}
