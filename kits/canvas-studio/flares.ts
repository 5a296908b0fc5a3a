import { drawTurned, type Picture } from './frames.ts';

type Pair = readonly [across: number, down: number];

/** Two lights on one point that turn against each other, each squashed so that its rays sweep round a flat ellipse. */
export function drawFlares(
  ctx: CanvasRenderingContext2D,
  light: Picture,
  x: number,
  y: number,
  turn: number,
  first: Pair,
  second: Pair = first,
): void {
  const whole = { x: 0, y: 0, width: light.width, height: light.height };
  drawTurned(ctx, light, whole, x, y, turn, ...first);
  drawTurned(ctx, light, whole, x, y, -turn, ...second);
}
