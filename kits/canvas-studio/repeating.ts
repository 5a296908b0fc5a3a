import { wrapped } from '../../platform/numbers.ts';
import type { Picture } from './frames.ts';

type Box = readonly [x: number, y: number, width: number, height: number];

/**
 * A picture that repeats without end while it scrolls, for example a road or a range of hills. The canvas `twice`
 * contains the picture two times, so that every visible part is in one piece, without a seam.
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

  /** Draws a part of the endless picture into a box of the canvas. The part can't be longer than the picture itself. */
  draw(ctx: CanvasRenderingContext2D, [sx, sy, width, height]: Box, to: Box): void {
    const x = this.way === 'across' ? wrapped(sx, this.period) : sx;
    const y = this.way === 'down' ? wrapped(sy, this.period) : sy;
    ctx.drawImage(this.twice, x, y, width, height, ...to);
  }
}

/** Ground from the viewer to the horizon. It is drawn in rows, which become thinner towards the horizon. */
interface Ground {
  texture: Pick<Repeating, 'draw'>;
  rows: number;
  /** Place of the ground on the canvas. It may continue below the lower edge. */
  box: Box;
  /** Returns the part of the texture that a row shows. Row 0 is at the horizon. 2.5 is the middle of row 2. */
  window: (row: number) => Box;
  /** Rows that are at most this many pixels tall are drawn together. The default is 1. */
  lineRate?: number;
}

/**
 * Converts a row's place (0 at the horizon, 1 at the viewer) to its vertical place on the ground, also from 0 to 1. The
 * result follows a quarter of a circle, so near rows are taller than far ones.
 */
export const depth = (share: number) => 1 - Math.sqrt(1 - share * share);

/** Height of a slice in pixels. Tall rows are cut into slices, because slanting lines would otherwise have steps. */
const SLICE = 2;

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
      // Draw one pixel more than necessary, so that there is no gap between two rows.
      texture.draw(ctx, [x, y, across, down / slices], [left, top + from + high * share, width, high / slices + 1]);
    }
    first = row + 1;
    if (top + from + high > ctx.canvas.height) return;
  }
}
