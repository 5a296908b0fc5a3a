import { newCanvas } from '../../../../art/base/canvas.ts';
import { TAU } from '../../../../art/base/maths.ts';
import type { Draw } from '../../../../art/recipe.ts';

const SIZE = 300;

/** Rays that turn behind important buttons and messages. Their ends are soft, so that two layers of rays shimmer. */
export const flare: Draw = () => {
  const [canvas, g] = newCanvas(SIZE, SIZE);
  const half = SIZE / 2;
  g.translate(half, half);
  const fill = g.createRadialGradient(0, 0, 0, 0, 0, half);
  fill.addColorStop(0, 'rgba(255,250,200,.95)');
  fill.addColorStop(0.4, 'rgba(255,236,130,.62)');
  fill.addColorStop(1, 'rgba(255,220,70,0)');
  g.fillStyle = fill;
  g.filter = 'blur(1.5px)';
  for (let i = 0; i < 12; i++) {
    const turn = (i / 12) * TAU;
    const wide = i % 2 ? 0.1 : 0.17;
    g.beginPath();
    g.moveTo(0, 0);
    g.arc(0, 0, half, turn - wide, turn + wide);
    g.fill();
  }
  return canvas;
};
