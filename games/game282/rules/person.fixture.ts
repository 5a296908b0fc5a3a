import type { Random } from '../../../platform/random.ts';
import { TestMatch, TICK } from './test-match.fixture.ts';
import type { Level } from './tuning.ts';

export interface Skill {
  /** Seconds between what happens and what the hand does about it. */
  late: number;
  /** How far, in px, a figure is held beside where the ball is wanted. */
  miss: number;
  /** Looks ahead to where the ball will meet the rod. */
  foresees: boolean;
}

export const BEGINNER: Skill = { late: 0.25, miss: 45, foresees: false };
export const REGULAR: Skill = { late: 0.2, miss: 30, foresees: false };
export const EXPERT: Skill = { late: 0.15, miss: 15, foresees: true };

/** Somebody who plays the blue side with the two keys. */
export function playAs({ late, miss, foresees }: Skill, level: Level, random: Random): TestMatch & { seconds: number } {
  const match = new TestMatch({ level, random });
  const seen: { x: number; y: number; fx: number; fy: number }[] = [];
  const delay = Math.round(late / TICK);
  let error = 0;
  let ticks = 0;
  while (!match.log.at(-1)?.startsWith('over') && ticks < 30 * 1200) {
    if (match._bBallSpin) match.onMouseDown();
    const ball = match._oBall;
    seen.unshift({ x: ball.getX(), y: ball.getY(), fx: ball.vCurForce().getX(), fy: ball.vCurForce().getY() });
    seen.length = Math.min(seen.length, delay + 1);
    const then = seen.at(-1)!;
    if (ticks % 12 === 0) error = (random() * 2 - 1) * miss;
    // The rod that the ball comes to next: it comes from the right, unless it is behind the rod already.
    const sticks = match._aPlayer1Stick;
    const ahead = sticks.filter((stick) => (then.fx < 0 ? stick.getX() < then.x : stick.getX() > then.x - 10));
    const stick = (then.fx < 0 ? ahead.at(-1) : ahead[0]) ?? sticks[then.fx < 0 ? 0 : 3]!;
    let y = then.y;
    if (foresees && Math.abs(then.fx) > 0.3) {
      y += (then.fy / then.fx) * (stick.getX() - then.x);
      const [top, bottom] = [233, 775];
      while (y < top || y > bottom) y = y < top ? 2 * top - y : 2 * bottom - y;
    }
    const middles = stick.getEdges().map((edge) => edge.getModel().m_pCenter().getY());
    const way = Math.min(...middles.map((middle) => Math.abs(y - middle)));
    const middle = middles.find((one) => Math.abs(y - one) === way)!;
    const off = y + error - middle - stick._iCurAcceleration * 4;
    match._bDOWN1 = off > 14;
    match._bUP1 = off < -14;
    match.play(TICK);
    ticks++;
  }
  return Object.assign(match, { seconds: ticks * TICK });
}
