import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';

/** Adds a band of light with its middle at `x`. It lights up the faces of the letters, but not their dark outlines. */
export function gleam(lettering: Canvas, x: number, wide: number): Canvas {
  const { width, height } = lettering;
  const [canvas, g] = newCanvas(width, height);
  g.drawImage(lettering, 0, 0);
  const light = g.createLinearGradient(x - wide, 0, x + wide, wide * 0.7);
  light.addColorStop(0, 'rgba(255,255,255,0)');
  light.addColorStop(0.5, 'rgba(255,255,255,.95)');
  light.addColorStop(1, 'rgba(255,255,255,0)');
  g.globalCompositeOperation = 'overlay';
  g.fillStyle = light;
  g.fillRect(0, 0, width, height);
  g.globalCompositeOperation = 'destination-in';
  g.drawImage(lettering, 0, 0);
  g.globalCompositeOperation = 'source-over';
  return canvas;
}
