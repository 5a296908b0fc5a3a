import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { gloves, ownEyes, type Who } from '../../../../art/figures/index.ts';
import type { AtlasFrame } from '../../../../art/recipe.ts';

const HANDS: Who = { shirt: ['#1c2440', '#1c2440'], gloves: ['#ff7a1a', '#ffffff'], palm: '#fff6e0' };

/** One glove, its palm in the middle of the picture: open, or closed around a ball. */
export function glove(side: 'left' | 'right', px: number, isClosed = false): Canvas {
  const bends: [number, number, number] = isClosed ? [16, 26, 20] : [5, 9, 8];
  const both = ownEyes(gloves({ gap: 16, spread: isClosed ? 5 : 11, bends, elbow: false }), HANDS, {
    w: px * 2,
    h: px,
    span: 38,
    middle: [0, -8],
  });
  const [canvas, c] = newCanvas(px, px);
  c.drawImage(both, side === 'left' ? 0 : -px, 0);
  return canvas;
}

export const hand = (side: 'left' | 'right', px: number, isClosed?: boolean): AtlasFrame => ({
  w: px,
  h: px,
  draw: () => glove(side, px, isClosed),
  tolerance: 3,
});
