import type { BallRecord } from './ball.ts';
import { Maths, type Spot } from './maths.ts';
import { RADIUS } from './table.ts';

// Checks whether other balls are in the way.

const TOUCHING = 2 * RADIUS;

const squareTo = ({ x, y }: Spot, { position }: BallRecord) => (position.x - x) ** 2 + (position.y - y) ** 2;
const objectBalls = (balls: readonly BallRecord[]) => balls.filter(({ id, active }) => id !== 0 && active);

/** Whether the cue ball can't be put here, because another ball is too close. */
export const isPlacementBlocked = (balls: readonly BallRecord[], at: Spot): boolean =>
  objectBalls(balls).some((ball) => squareTo(at, ball) < TOUCHING ** 2 + 10);

/** Whether a cue ball here would overlap another ball. */
export const isOverlapping = (balls: readonly BallRecord[], at: Spot): boolean =>
  objectBalls(balls).some((ball) => squareTo(at, ball) < TOUCHING ** 2 - 10);

/** Whether a ball can roll from one place to another. The balls in `apart` don't count. */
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
