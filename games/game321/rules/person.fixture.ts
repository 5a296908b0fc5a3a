import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Random } from '../../../platform/random.ts';
import { TestMatch } from './test-match.fixture.ts';

/** A simulated player who uses the arrow keys. */
interface Person {
  /** Reaction time in ticks. */
  late: number;
  /** Aiming error: the player shoots if the scope is up to about this many pixels away from the target. */
  miss: number;
}

export const BEGINNER: Person = { late: 7, miss: 40 };
export const SKILLED: Person = { late: 5, miss: 16 };

/**
 * Pixels from the aiming point at which the player stops steering, and the scope's expected speed in pixels per tick.
 */
const DEAD = 9;
const QUICK = 12;
/** Ticks between the two positions that tell the player how fast a target flies. */
const LOOK = 3;
const PATIENCE = 14;

const within = (value: number, most: number) => Math.max(60, Math.min(most - 60, value));

/** Plays a whole game. Returns hits, shots and score. */
export function playAs({ late, miss }: Person, random: Random, isMobile = false) {
  const match = new TestMatch({ random, isMobile });
  const seen: Spot[][] = [];
  let since = 0;
  while (!match.isOver) {
    match.play(0.03);
    const scope = match._oScope;
    if (!match._bStartShoot) {
      seen.length = 0;
      continue;
    }
    scope.resetAllDirection();
    seen.unshift(match._aSkeet.map((skeet) => ({ ...skeet.getPos() })));
    const [then, before] = [seen[late], seen[late + LOOK]];
    if (!then || !before) continue;
    const index = match._aSkeet.findIndex((skeet, i) => {
      const { x, y } = then[i]!;
      return skeet._bLaunched && !skeet.getDestroyed() && x > -20 && x < 1300 && y > -20 && y < 760;
    });
    if (index < 0) continue;
    const { x, y } = then[index]!;
    const pace = { x: (x - before[index]!.x) / LOOK, y: (y - before[index]!.y) / LOOK };
    const now = { x: x + pace.x * late, y: y + pace.y * late };
    const at = scope.bullsEye();
    // Aims ahead of the target, at the place that it reaches together with the scope.
    const ahead = Math.min(20, Math.hypot(now.x - at.x, now.y - at.y) / QUICK);
    const meet = { x: within(now.x + pace.x * ahead, 1280), y: within(now.y + pace.y * ahead, 768) };
    // Releases the keys early, because the scope glides on.
    const dx = meet.x - at.x - 7 * scope._iXMove;
    const dy = meet.y - at.y - 7 * scope._iYMove;
    if (dx > DEAD) scope.moveRight();
    if (dx < -DEAD) scope.moveLeft();
    if (dy > DEAD) scope.moveDown();
    if (dy < -DEAD) scope.moveUp();
    if (++since > PATIENCE && Math.hypot(now.x - at.x, now.y - at.y) < 12 + miss * random()) {
      match._onShot();
      since = 0;
    }
  }
  return { hits: match._iSkeetHit, shots: match._iNumShot, score: match._iScore };
}
