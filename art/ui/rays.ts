import type { Context } from '../base/canvas.ts';
import { TAU } from '../base/maths.ts';
import { newPath, type Path, polygon } from './path.ts';

/** Rays and a glow behind an item. They begin at x, y and end at the edge of `shape`. */
export function rays(context: Context, shape: Path, x: number, y: number, r: number): void {
  context.save();
  context.clip(shape);
  context.translate(x, y);
  context.fillStyle = 'rgba(255,255,255,.38)';
  const beam = newPath();
  for (let i = 0; i < 12; i++) {
    const edge = (turn: number): [number, number] => [
      1.85 * r * Math.cos((i * TAU) / 12 + turn),
      1.85 * r * Math.sin((i * TAU) / 12 + turn),
    ];
    beam.addPath(polygon([[0, 0], edge(-0.12), edge(0.12)]));
  }
  context.fill(beam);
  const glow = context.createRadialGradient(0, 0, r * 0.08, 0, 0, r);
  glow.addColorStop(0, 'rgba(255,255,240,.95)');
  glow.addColorStop(1, 'rgba(255,255,240,0)');
  context.fillStyle = glow;
  context.fillRect(-2 * r, -2 * r, 4 * r, 4 * r);
  context.restore();
}
