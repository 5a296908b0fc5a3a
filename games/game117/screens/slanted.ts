/** One end of a bar. */
export interface End {
  x: number;
  y: number;
  /** How far it reaches from there: down for a bar that runs across, to the right for one that runs down. */
  size: number;
}

/** Pieces of a bar differ by so many pixels at most. */
const STEP = 1.2;

/**
 * Fills a straight bar that grows from one end to the other. Slanted rectangles take graphics cards no time, where the
 * outline of the whole bar would hold up a frame.
 */
export function fillBar(ctx: CanvasRenderingContext2D, from: End, to: End, way: 'across' | 'down'): void {
  const { width } = ctx.canvas;
  if (Math.max(from.x, to.x) + Math.max(from.size, to.size) < 0 || Math.min(from.x, to.x) > width) return;
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  const pieces = Math.min(40, Math.max(1, Math.ceil(Math.abs(to.size - from.size) / STEP)));
  for (let i = 0; i < pieces; i++) {
    const share = i / pieces;
    const size = from.size + (to.size - from.size) * (share + 0.5 / pieces);
    const [x, y] = [from.x + dx * share, from.y + dy * share];
    ctx.save();
    if (way === 'across') {
      ctx.transform(1, dy / (dx || 1), 0, 1, x, y);
      ctx.fillRect(0, 0, dx / pieces + Math.sign(dx), size);
    } else {
      ctx.transform(1, 0, dx / (dy || 1), 1, x, y);
      ctx.fillRect(0, 0, size, dy / pieces + 1);
    }
    ctx.restore();
  }
}
