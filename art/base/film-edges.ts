import type { Canvas } from './canvas.ts';

const STEPS = 15;

/**
 * Leaves a picture this many steps between clear and solid. In motion nobody sees it, and a film of many pictures weighs a
 * third less: what is transparent is stored to the bit.
 */
export function filmEdges(picture: Canvas): Canvas {
  const c = picture.getContext('2d');
  const pixels = c.getImageData(0, 0, picture.width, picture.height);
  const { data } = pixels;
  for (let i = 3; i < data.length; i += 4) data[i] = (Math.round((data[i]! / 255) * STEPS) / STEPS) * 255;
  c.putImageData(pixels, 0, 0);
  return picture;
}
