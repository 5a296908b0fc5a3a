import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';

/** A light that runs over lettering, with its middle at x: faces light up, the ink around them stays dark. */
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
