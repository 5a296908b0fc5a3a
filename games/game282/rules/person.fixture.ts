import type { Random } from '../../../platform/random.ts';
import { TestMatch, TICK } from './test-match.fixture.ts';
import type { Level } from './tuning.ts';

/** In ticks: a quarter of a second between what happens and what the hands do about it. */
const LATE = 8;
/** How far, in px, a figure is held beside the ball, and for how many ticks. */
const MISS = 45;
const STEADY = 12;
const LONGEST = 20 * 60;

/** Somebody who has just begun plays the blue side with two keys. */
export function playAsBeginner(level: Level, random: Random, isFriendly = false): { won: boolean; seconds: number } {
  const match = new TestMatch({ level, random, isFriendly });
  const seen: { x: number; y: number; isComing: boolean }[] = [];
  let miss = 0;
  let ticks = 0;
  for (; !match.log.at(-1)?.startsWith('over') && ticks < LONGEST / TICK; ticks++) {
    if (match._bBallSpin) match.onMouseDown();
    const { _oBall: ball, _aPlayer1Stick: sticks } = match;
    seen.unshift({ x: ball.getX(), y: ball.getY(), isComing: ball.vCurForce().getX() < 0 });
    const { x, y, isComing } = seen[LATE] ?? seen.at(-1)!;
    if (ticks % STEADY === 0) miss = (2 * random() - 1) * MISS;
    // The rod that the ball comes to next.
    const stick = isComing
      ? (sticks.findLast((one) => one.getX() < x) ?? sticks[0]!)
      : (sticks.find((one) => one.getX() > x) ?? sticks[3]!);
    const ways = stick.getEdges().map((edge) => y - edge.getModel().m_pCenter().getY());
    const nearest = ways.reduce((a, b) => (Math.abs(b) < Math.abs(a) ? b : a));
    const way = nearest + miss - 4 * stick._iCurAcceleration;
    match.setBooleanUp1(way < -14);
    match.setBooleanDown1(way > 14);
    match.play(TICK);
  }
  return { won: match._iPlayer1Points > match._iPlayer2Points, seconds: ticks * TICK };
}
