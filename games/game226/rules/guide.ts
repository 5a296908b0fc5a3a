import type { BallRecord } from './ball.ts';
import { directionOf, Maths, type Spot, type Vector2D } from './maths.ts';
import { RADIUS, REACH } from './table.ts';

/** What the aiming guide shows for a shot, in table units. */
interface Guide {
  /** Where the cue ball is when it first touches a ball or a cushion. */
  ghost: Spot;
  /** The cue ball's way to that place, the way of the ball that it hits, and the cue ball's way afterwards. */
  lines: readonly (readonly [from: Spot, to: Spot])[];
}

const LONGEST = 5 * RADIUS;
const FAR = 500_000;

const CORNERS = [
  { x: -REACH.x, y: -REACH.y },
  { x: REACH.x, y: -REACH.y },
  { x: REACH.x, y: REACH.y },
  { x: -REACH.x, y: REACH.y },
] as const;

/** Finds the first ball or cushion in the direction of the aim. Null if there is none. */
export function guideFor(balls: readonly BallRecord[], aim: Vector2D): Guide | null {
  const { position: from } = balls[0]!;
  const end = aim.times(FAR).plus(from);
  const met = balls.flatMap((ball) => {
    if (ball.id === 0 || !ball.active) return [];
    const { intersects, enter } = Maths.lineIntersectCircle(from, end, ball.position, 2 * RADIUS);
    const towards = ball.position.minus(from);
    // A ball that already touches the cue ball counts only if the shot goes towards it.
    if (!intersects || (!enter && aim.dot(towards) <= 0)) return [];
    return [{ ball, at: enter ?? from, far: towards.magnitude }];
  });
  const [first, ...others] = met;
  if (!first) {
    // From the mouth of a pocket, the line crosses two edges of the table. The farther one counts.
    const crossed = CORNERS.flatMap(
      (corner, i) => Maths.lineIntersectLine(from, end, corner, CORNERS[(i + 1) % 4]!) ?? [],
    );
    const far = ({ x, y }: Spot) => Math.hypot(x - from.x, y - from.y);
    const [ghost] = crossed.sort((a, b) => far(b) - far(a));
    return ghost ? { ghost, lines: [[from, ghost]] } : null;
  }
  // If the line leaves a ball's circle but doesn't enter it, the cue ball already touches that ball.
  const touches = met.some(({ at }) => at === from);
  const { ball, at: ghost } = others.reduce((best, other) => (other.far < best.far ? other : best), first);
  const hit = ball.position;
  const way = touches ? aim.angle : Maths.findBearing(ghost.x - from.x, ghost.y - from.y);
  const out = Maths.findBearing(hit.x - ghost.x, hit.y - ghost.y);
  const cut = Maths.angleDiff(out, way);
  const lines: [Spot, Spot][] = [
    [from, ghost],
    [
      hit,
      directionOf(out)
        .times((LONGEST * (90 - Math.abs(cut))) / 90)
        .plus(hit),
    ],
  ];
  if (!touches)
    lines.push([
      ghost,
      directionOf(out - 90)
        .times((LONGEST * cut) / 90)
        .plus(ghost),
    ]);
  return { ghost, lines };
}
