import { cosine, type Point, sine } from '../../../kits/event-sheet/geometry/angles.ts';
import { BALL, CLOTH } from './table.ts';

interface Sight {
  /** Position of the cue ball when it hits something. */
  end: Point;
  /** The ball that it hits, by its index in the list, and the direction in which that ball will roll. */
  target?: { index: number; angle: number };
}

/** Follows the line of the shot to the first ball in the way, or to the cushion. */
export function look(from: Point, degrees: number, balls: readonly Point[]): Sight {
  const [dx, dy] = [cosine(degrees), sine(degrees)];
  const r = BALL / 2;
  const until = (at: number, way: number, low: number, high: number) =>
    way > 0 ? (high - r - at) / way : way < 0 ? (low + r - at) / way : Infinity;
  let far = Math.max(
    0,
    Math.min(until(from.x, dx, CLOTH.left, CLOTH.right), until(from.y, dy, CLOTH.top, CLOTH.bottom)),
  );
  let index = -1;
  balls.forEach((ball, i) => {
    const [x, y] = [ball.x - from.x, ball.y - from.y];
    const along = x * dx + y * dy;
    const aside = Math.abs(x * dy - y * dx);
    if (along <= 0 || aside >= BALL) return;
    const met = Math.max(0, along - Math.sqrt(BALL * BALL - aside * aside));
    if (met < far) [far, index] = [met, i];
  });
  const end = { x: from.x + dx * far, y: from.y + dy * far };
  const ball = balls[index];
  if (!ball) return { end };
  return { end, target: { index, angle: (Math.atan2(ball.y - end.y, ball.x - end.x) * 180) / Math.PI } };
}
