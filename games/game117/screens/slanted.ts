/** One end of a bar. */
export interface End {
  x: number;
  y: number;
  /** Length of this end: downwards if the bar runs across, to the right if the bar runs down. */
  size: number;
}

/** Greatest number of strips in a bar. */
const MOST = 24;

/**
 * Fills a straight bar that becomes wider from one end to the other. It is drawn as slanted rectangles, because the
 * outline of the whole bar would take graphics cards much longer. Each strip is as narrow as the narrow end. The strips
 * spread out over the bar, and the outer two lie along its edges, so that the edges are straight.
 */
export function fillBar(ctx: CanvasRenderingContext2D, from: End, to: End, way: 'across' | 'down'): void {
  const { width } = ctx.canvas;
  if (Math.max(from.x, to.x) + Math.max(from.size, to.size) < 0 || Math.min(from.x, to.x) > width) return;
  const strip = Math.max(0.5, Math.min(from.size, to.size));
  const [spareFrom, spareTo] = [Math.max(0, from.size - strip), Math.max(0, to.size - strip)];
  // Neighbouring strips overlap, so that there are no gaps where the bar is wide.
  const gaps = Math.min(MOST, Math.ceil(Math.max(spareFrom, spareTo) / (0.8 * strip)));
  for (let i = 0; i <= gaps; i++) {
    const share = gaps && i / gaps;
    const [a, b] = [spareFrom * share, spareTo * share];
    ctx.save();
    if (way === 'across') {
      const [dx, dy] = [to.x - from.x, to.y + b - from.y - a];
      ctx.transform(1, dy / (dx || 1), 0, 1, from.x, from.y + a);
      ctx.fillRect(0, 0, dx + Math.sign(dx), strip);
    } else {
      const [dx, dy] = [to.x + b - from.x - a, to.y - from.y];
      ctx.transform(1, 0, dx / (dy || 1), 1, from.x + a, from.y);
      ctx.fillRect(0, 0, strip, dy + 1);
    }
    ctx.restore();
  }
}
