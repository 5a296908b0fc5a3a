import { wrapped } from '../../platform/numbers.ts';
import type { Picture } from './frames.ts';

type Box = readonly [x: number, y: number, width: number, height: number];

/**
 * A pattern that goes on over its edge and scrolls for ever: a road, a range of hills. It is kept twice, side by side or
 * one below the other, so that whatever shows of it is one piece, without a seam.
 */
export class Repeating {
  private readonly twice = document.createElement('canvas');
  private readonly period: number;

  constructor(
    img: Picture,
    private readonly way: 'across' | 'down',
  ) {
    const { width, height } = img;
    const isAcross = way === 'across';
    this.period = isAcross ? width : height;
    this.twice.width = isAcross ? 2 * width : width;
    this.twice.height = isAcross ? height : 2 * height;
    const ctx = this.twice.getContext('2d')!;
    ctx.drawImage(img, 0, 0);
    ctx.drawImage(img, isAcross ? width : 0, isAcross ? 0 : height);
  }

  /** Draws a part of the endless pattern, no longer than the picture itself, into a box of the canvas. */
  draw(ctx: CanvasRenderingContext2D, [sx, sy, width, height]: Box, to: Box): void {
    const x = this.way === 'across' ? wrapped(sx, this.period) : sx;
    const y = this.way === 'down' ? wrapped(sy, this.period) : sy;
    ctx.drawImage(this.twice, x, y, width, height, ...to);
  }
}

/** Ground that runs from the viewer to the horizon, in rows that are lower the farther they lie. */
interface Ground {
  texture: Pick<Repeating, 'draw'>;
  rows: number;
  /** Where it lies on the canvas. It may reach below the lower edge. */
  box: Box;
  /** What a row shows of the texture, counted from the horizon; a part of a row, too. */
  window: (row: number) => Box;
  /** Rows that are no higher than this many pixels are drawn together: 1 unless told otherwise. */
  lineRate?: number;
}

/** Top of a row as a share of the ground's height: rows lie on a circle, seen from its edge. */
export const depth = (share: number) => 1 - Math.sqrt(1 - share * share);

/** Near rows are so high that slanting lines would show steps: they are cut into slices of this many pixels. */
const SLICE = 2;

/** Draws the ground. */
export function drawGround(ctx: CanvasRenderingContext2D, { texture, rows, box, window, lineRate = 1 }: Ground): void {
  const [left, top, width, height] = box;
  let first = 0;
  for (let row = 0; row < rows; row++) {
    const from = depth(first / rows) * height;
    const high = depth((row + 1) / rows) * height - from;
    if (high <= lineRate) continue;
    const slices = Math.ceil(high / SLICE);
    for (let slice = 0; slice < slices; slice++) {
      const share = slice / slices;
      const [x, , across, down] = window(row + share);
      const y = window(first)[1] + down * share;
      // A pixel more than it needs: no gap shows between two rows.
      texture.draw(ctx, [x, y, across, down / slices], [left, top + from + high * share, width, high / slices + 1]);
    }
    first = row + 1;
    if (top + from + high > ctx.canvas.height) return;
  }
}
