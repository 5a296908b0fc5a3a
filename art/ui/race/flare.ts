import { newCanvas } from '../../base/canvas.ts';
import { TAU } from '../../base/maths.ts';
import type { Draw } from '../../recipe.ts';

/** Rays of different lengths around a bright centre. Games turn and flatten this picture. */
export const flare: Draw = () => {
  const size = 420;
  const [canvas, context] = newCanvas(size, size);
  context.translate(size / 2, size / 2);
  for (let i = 0; i < 28; i++) {
    const reach = (size / 2) * (0.55 + 0.44 * Math.abs(Math.sin(i * 2.4)));
    const ray = context.createRadialGradient(0, 0, 0, 0, 0, reach);
    ray.addColorStop(0, 'rgba(255,236,200,0.5)');
    ray.addColorStop(1, 'rgba(255,150,210,0)');
    context.fillStyle = ray;
    const half = 0.045 + 0.03 * (i % 3);
    const angle = (i * TAU) / 28;
    context.beginPath();
    context.moveTo(0, 0);
    context.arc(0, 0, reach, angle - half, angle + half);
    context.fill();
  }
  const heart = context.createRadialGradient(0, 0, 0, 0, 0, size * 0.3);
  heart.addColorStop(0, 'rgba(255,250,235,0.95)');
  heart.addColorStop(0.3, 'rgba(255,214,160,0.5)');
  heart.addColorStop(1, 'rgba(255,150,210,0)');
  context.fillStyle = heart;
  context.fillRect(-size / 2, -size / 2, size, size);
  return canvas;
};
