import { drawTurned, type Picture } from './frames.ts';

type Pair = readonly [across: number, down: number];

/**
 * Draws a light twice at the same point. The two copies turn in opposite directions. `first` and `second` are their
 * scales, across and down.
 */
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
