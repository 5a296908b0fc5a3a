import type { BallRecord } from './ball.ts';
import { crossing, Maths, type Spot, type Vector2D } from './maths.ts';
import { lineArray, POCKET_RADIUS, type Pocket, pocketArray, RADIUS, vertexArray } from './table.ts';

// What lies in the way of a ball on the table.

const TOUCHING = 2 * RADIUS;

/** Longer than the table. */
const FAR = 200_000;

const squareTo = ({ x, y }: Spot, { position }: BallRecord) => (position.x - x) ** 2 + (position.y - y) ** 2;
const objectBalls = (balls: readonly BallRecord[]) => balls.filter(({ id, active }) => id !== 0 && active);

/** No cue ball can be put here. */
export const isPlacementBlocked = (balls: readonly BallRecord[], at: Spot): boolean =>
  objectBalls(balls).some((ball) => squareTo(at, ball) < TOUCHING ** 2 + 10);

/** A cue ball here would lie in another ball. */
export const isOverlapping = (balls: readonly BallRecord[], at: Spot): boolean =>
  objectBalls(balls).some((ball) => squareTo(at, ball) < TOUCHING ** 2 - 10);

/** Whether a ball can roll from one place to another; `apart` are balls that don't count. */
export function isPathClear(
  balls: readonly BallRecord[],
  from: Spot,
  to: Spot,
  ...apart: readonly BallRecord[]
): boolean {
  return objectBalls(balls).every((ball) => {
    if (apart.includes(ball)) return true;
    const { intersects, tangent } = Maths.lineIntersectCircle(from, to, ball.position, TOUCHING);
    return !intersects || tangent;
  });
}

/** The pocket into which a ball drops that rolls off in a direction: past all others, and clear of cushions and jaws. */
export function pocketAhead(balls: readonly BallRecord[], ball: BallRecord, direction: Vector2D): Pocket | null {
  const { position: from } = ball;
  const end = direction.times(FAR).plus(from);
  for (const pocket of pocketArray) {
    const { enter } = Maths.lineIntersectCircle(from, end, pocket.position, POCKET_RADIUS);
    if (!enter || !isPathClear(balls, from, enter, ball)) continue;
    const isTouched =
      vertexArray.some(({ position }) => Maths.lineIntersectCircle(from, enter, position, RADIUS).intersects) ||
      lineArray.some(({ p3, p4 }) => {
        const met = crossing(from, enter, p3, p4);
        return met && Math.min(met.first, met.second) >= 0 && Math.max(met.first, met.second) <= 1;
      });
    if (!isTouched) return pocket;
  }
  return null;
}
