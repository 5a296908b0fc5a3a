import type { Canvas } from './canvas.ts';

const STEPS = 15;

/**
 * Rounds the opacity of each pixel to a few levels. Nobody sees the difference in motion, and the file of an animation
 * gets a third smaller.
 */
export function filmEdges(picture: Canvas): Canvas {
  const c = picture.getContext('2d');
  const pixels = c.getImageData(0, 0, picture.width, picture.height);
  const { data } = pixels;
  for (let i = 3; i < data.length; i += 4) data[i] = (Math.round((data[i]! / 255) * STEPS) / STEPS) * 255;
  c.putImageData(pixels, 0, 0);
  return picture;
}
