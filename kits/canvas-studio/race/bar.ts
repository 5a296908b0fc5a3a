import { drawPart } from '../frames.ts';
import type { Named } from './named.ts';

/** Draws the filled part of a bar, with two round ends. `share` is its part of the whole length, from 0 to 1. */
export function drawBar<Name>(pictures: Named<Name>, name: Name, x: number, y: number, share: number): void {
  const frame = pictures.frame(name);
  const { width, height } = frame;
  // Use whole pixels. Otherwise a line would be visible between the two pieces.
  const length = Math.round(width * Math.min(1, share));
  if (length < 1) return;
  const end = Math.floor(Math.min(height, length) / 2);
  const { img } = pictures.sheet(name);
  const piece = (from: number, to: number, wide: number) =>
    drawPart(pictures.ctx, img, frame, [from, 0, wide, height], x + to, y, wide, height);
  piece(0, 0, length - end);
  piece(width - end, length - end, end);
}
