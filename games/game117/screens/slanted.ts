/** One end of a bar. */
export interface End {
  x: number;
  y: number;
  /** How far it reaches from there: down for a bar that runs across, to the right for one that runs down. */
  size: number;
}

/** A bar is laid from this many strips at most. */
const MOST = 24;

/**
 * Fills a straight bar that grows from one end to the other. Slanted rectangles take graphics cards no time, where the
 * outline of the whole bar would hold up a frame: strips as narrow as its narrow end fan out over it, the outer two
 * along its edges, which so stay straight.
 */
export function fillBar(ctx: CanvasRenderingContext2D, from: End, to: End, way: 'across' | 'down'): void {
  const { width } = ctx.canvas;
  if (Math.max(from.x, to.x) + Math.max(from.size, to.size) < 0 || Math.min(from.x, to.x) > width) return;
  const strip = Math.max(0.5, Math.min(from.size, to.size));
  const [spareFrom, spareTo] = [Math.max(0, from.size - strip), Math.max(0, to.size - strip)];
  // Neighbours overlap, so that no gap shows where the bar is wide.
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
