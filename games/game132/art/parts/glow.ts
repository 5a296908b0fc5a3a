import type { Context } from '../../../../art/base/canvas.ts';
import { rgba } from '../../../../art/base/colour.ts';

/** One colour of a gradient: `at` goes from 0 in the middle to 1 at the rim, `strength` is the opacity. */
export type Stop = readonly [at: number, colour: string, strength: number];

/** A gradient from the origin outwards, up to the distance `r`. */
export function radial(context: Context, r: number, stops: readonly Stop[]) {
  const gradient = context.createRadialGradient(0, 0, 0, 0, 0, r);
  for (const [at, colour, strength] of stops) gradient.addColorStop(at, rgba(colour, strength));
  return gradient;
}

/** A soft oval light or shade around the origin. */
export function glow(context: Context, rx: number, ry: number, stops: readonly Stop[]): void {
  context.save();
  context.scale(rx, ry);
  context.fillStyle = radial(context, 1, stops);
  context.fillRect(-1, -1, 2, 2);
  context.restore();
}
