import type { BallRecord } from './ball.ts';
import { directionOf, Maths, type Spot, type Vector2D } from './maths.ts';
import { RADIUS, REACH } from './table.ts';

/** What the guide shows of a shot, in table units. */
interface Guide {
  /** Where the cue ball touches what it meets first. */
  ghost: Spot;
  /** Its way there, the way of the ball that it hits, and its own way afterwards. */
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

/** Looks along the aim; null when there is nothing to be seen. */
export function guideFor(balls: readonly BallRecord[], aim: Vector2D): Guide | null {
  const { position: from } = balls[0]!;
  const end = aim.times(FAR).plus(from);
  const met = balls.flatMap((ball) => {
    if (ball.id === 0 || !ball.active) return [];
    const { intersects, enter } = Maths.lineIntersectCircle(from, end, ball.position, 2 * RADIUS);
    const towards = ball.position.minus(from);
    // A ball that the cue ball touches is in the way only of a shot towards it.
    if (!intersects || (!enter && aim.dot(towards) <= 0)) return [];
    return [{ ball, at: enter ?? from, far: towards.magnitude }];
  });
  const [first, ...others] = met;
  if (!first) {
    // Out of a pocket's mouth it crosses two edges.
    const crossed = CORNERS.flatMap(
      (corner, i) => Maths.lineIntersectLine(from, end, corner, CORNERS[(i + 1) % 4]!) ?? [],
    );
    const far = ({ x, y }: Spot) => Math.hypot(x - from.x, y - from.y);
    const [ghost] = crossed.sort((a, b) => far(b) - far(a));
    return ghost ? { ghost, lines: [[from, ghost]] } : null;
  }
  // A ball whose circle is only left touches the cue ball already.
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
