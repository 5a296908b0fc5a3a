import { type Segment, state } from '../rules/state.ts';

// Scripts of the page can use these functions to draw a road along the pitch, and marks between its lanes. The game
// itself has no road.

export const rumbleWidth = (w: number, lanes: number): number => w / Math.max(6, 2 * lanes);
export const laneMarkerWidth = (w: number, lanes: number): number => w / Math.max(32, 8 * lanes);

/**
 * Fills pieces of all these segments in one colour. Each function in `edges` returns the left and right edge of a
 * piece.
 */
function band(
  context: CanvasRenderingContext2D,
  segments: readonly Segment[],
  colour: string,
  edges: readonly ((x: number, w: number) => readonly [left: number, right: number])[],
): void {
  context.fillStyle = colour;
  context.beginPath();
  for (const { p1, p2 } of segments)
    for (const edge of edges) {
      const [near, far] = [edge(p1.scr.x, p1.scr.w), edge(p2.scr.x, p2.scr.w)];
      context.moveTo(near[0], p1.scr.y);
      context.lineTo(near[1], p1.scr.y);
      context.lineTo(far[1], p2.scr.y);
      context.lineTo(far[0], p2.scr.y);
      context.closePath();
    }
  context.fill();
}

/** `list` contains indices of `cache`. Only the first `count` of them are drawn. */
const listed = (cache: readonly Segment[], list: readonly number[], count: number) =>
  list.slice(0, count).flatMap((n) => cache[n] ?? []);

export function strasse(
  context: CanvasRenderingContext2D,
  cache: readonly Segment[],
  list: readonly number[],
  count: number,
): void {
  const segments = listed(cache, list, count);
  if (segments[0]) band(context, segments, segments[0].farben.strasse, [(x, w) => [x - w, x + w]]);
}

export function streifen(
  context: CanvasRenderingContext2D,
  cache: readonly Segment[],
  list: readonly number[],
  count: number,
): void {
  const segments = listed(cache, list, count);
  const { lanes } = state;
  if (!segments[0] || lanes < 2) return;
  const marks = Array.from({ length: lanes - 1 }, (_, k) => (x: number, w: number) => {
    const middle = x - w + ((k + 1) * 2 * w) / lanes;
    const half = laneMarkerWidth(w, lanes) / 2;
    return [middle - half, middle + half] as const;
  });
  band(context, segments, segments[0].farben.spur, marks);
}
