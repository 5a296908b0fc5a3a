import type { BallRecord } from './ball.ts';
import { Maths, Point, type Spot, Vector2D } from './maths.ts';
import { isOverlapping, isPlacementBlocked } from './paths.ts';
import { HEAD_STRING, RADIUS, REACH } from './table.ts';

// Finds the place of the cue ball while a player moves it by hand.

const TOUCHING = 2 * RADIUS;
const PACE = RADIUS / 4;
/** A ball at the edge of its area is placed this far inside the area. */
const INSIDE = 5;

interface Area {
  left: number;
  right: number;
  /** A place inside the area. A line from here to the finger shows where the finger has left the area. */
  from: Spot;
}
const EDGE = REACH.x - 10;
const BREAK_AREA: Area = { left: -EDGE, right: HEAD_STRING + 10, from: { x: -51_750, y: 0 } };
const WHOLE_TABLE: Area = { left: -EDGE, right: EDGE, from: { x: 0, y: 0 } };

/** The middle of the table, or the nearest free place to its left. */
export function freeMiddle(balls: readonly BallRecord[]): Spot {
  let x = 0;
  for (let i = 0; i < 500 && isPlacementBlocked(balls, { x, y: 0 }); i++) x -= RADIUS;
  return { x, y: 0 };
}

/** Where the cue ball goes when a player drags it to `to`. */
export function dragCueBall(balls: readonly BallRecord[], to: Spot, isBreak: boolean): Spot {
  const from = balls[0]!.position;
  // Before the break, no ball lies behind the head string, so nothing is in the way there.
  const wanted = isBreak
    ? within(BREAK_AREA, from, to)
    : (besideBalls(balls, from, to) ?? within(WHOLE_TABLE, from, to));
  let { x } = wanted;
  while (isOverlapping(balls, { x, y: wanted.y })) x -= PACE;
  return alongEdges(balls, { x, y: wanted.y });
}

/** A place beside the balls that lie between `from` and `to`. Null if the way is free. */
function besideBalls(balls: readonly BallRecord[], from: Vector2D, to: Spot): Spot | null {
  const met = balls.flatMap((ball) => {
    if (ball.id === 0 || !ball.active) return [];
    const { intersects, enter, exit } = Maths.lineIntersectCircle(from, to, ball.position, TOUCHING);
    return intersects ? [{ ball, at: enter ?? exit ?? from }] : [];
  });
  const [only] = met;
  if (!only) return null;
  if (met.length === 1) return away(only.at, only.ball.position, 200);

  const gaps = met.flatMap(({ ball: { position: a } }, i) =>
    met.slice(i + 1).flatMap(({ ball: { position: b } }) => {
      const crossed = Maths.circleIntersectCircle(a.x, a.y, TOUCHING, b.x, b.y, TOUCHING);
      return crossed ? [new Point(crossed.x3, crossed.y3), new Point(crossed.x4, crossed.y4)] : [];
    }),
  );
  const free = gaps.filter((gap) => !isOverlapping(balls, gap));
  const far = ({ x, y }: Spot) => Math.hypot(x - to.x, y - to.y);
  const [first, ...others] = free;
  if (!first) return from;
  return away(
    others.reduce((best, gap) => (far(gap) < far(best) ? gap : best), first),
    to,
    100,
  );
}

const away = ({ x, y }: Spot, other: Spot, by: number): Spot =>
  new Vector2D(x - other.x, y - other.y).normalize().times(by).plus({ x, y });

/** If the finger is outside the area, the ball stays at the area's edge, on the way to the finger. */
function within({ left, right, from }: Area, old: Spot, to: Spot): Spot {
  const bottom = REACH.y - 10;
  const corners = [
    { x: left, y: -bottom },
    { x: right, y: -bottom },
    { x: right, y: bottom },
    { x: left, y: bottom },
  ] as const;
  let crossed: Spot | null = null;
  corners.forEach((corner, i) => {
    crossed = Maths.lineIntersectLine(from, to, corner, corners[(i + 1) % 4]!) ?? crossed;
  });
  return crossed ? new Vector2D(old.x - to.x, old.y - to.y).normalize().times(100).plus(crossed) : to;
}

/**
 * Keeps the ball inside the cushions. If another ball is already there, the ball moves clockwise along the cushions to
 * the next free place.
 */
function alongEdges(balls: readonly BallRecord[], at: Spot): Spot {
  let { x, y } = at;
  let edge: 'left' | 'right' | 'top' | 'bottom' | null = null;
  const [mostX, mostY] = [REACH.x - INSIDE, REACH.y - INSIDE];
  if (x <= -REACH.x) [x, edge] = [-mostX, 'left'];
  if (x >= REACH.x) [x, edge] = [mostX, 'right'];
  if (y <= -REACH.y) [y, edge] = [-mostY, 'top'];
  if (y >= REACH.y) [y, edge] = [mostY, 'bottom'];
  // Once round the table is enough, because fifteen balls always leave room somewhere.
  for (let i = 0; edge && i < 1000 && isOverlapping(balls, { x, y }); i++) {
    if (edge === 'left') [y, edge] = y - PACE < -mostY ? [-mostY, 'top'] : [y - PACE, edge];
    else if (edge === 'top') [x, edge] = x + PACE > mostX ? [mostX, 'right'] : [x + PACE, edge];
    else if (edge === 'right') [y, edge] = y + PACE > mostY ? [mostY, 'bottom'] : [y + PACE, edge];
    else [x, edge] = x - PACE < -mostX ? [-mostX, 'left'] : [x - PACE, edge];
  }
  return { x, y };
}
