import { type Canvas, type Context, newCanvas } from './canvas.ts';

/** The shape of a picture, filled with one colour. */
export function silhouette(picture: Canvas, colour: string): Canvas {
  const [canvas, g] = newCanvas(picture.width, picture.height);
  g.drawImage(picture, 0, 0);
  g.globalCompositeOperation = 'source-in';
  g.fillStyle = colour;
  g.fillRect(0, 0, canvas.width, canvas.height);
  return canvas;
}

/** Draws the soft shadow of a picture. x, y, w, h are the place and size of the picture itself. */
export function softShadow(
  g: Context,
  picture: Canvas,
  [x, y, w, h]: readonly [number, number, number, number],
  { blur = 5, dx = 12, dy = 16, strength = 0.5 } = {},
): void {
  g.save();
  g.filter = `blur(${blur * g.getTransform().a}px)`;
  g.globalAlpha = strength;
  g.drawImage(silhouette(picture, '#060e2e'), x + dx, y + dy, w, h);
  g.restore();
}
