import { drawFrame } from '../frames.ts';
import type { Named } from './named.ts';

/** Draws a hand of a dial from its pivot outwards, `behind` pixels of it on the other side. */
export function drawHand<Name>(
  pictures: Named<Name>,
  name: Name,
  x: number,
  y: number,
  turn: number,
  behind = 0,
): void {
  const { ctx } = pictures;
  const frame = pictures.frame(name);
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(turn);
  drawFrame(ctx, pictures.sheet(name).img, frame, -behind, -frame.height / 2);
  ctx.restore();
}
