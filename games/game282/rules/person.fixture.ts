import type { Random } from '../../../platform/random.ts';
import { TestMatch, TICK } from './test-match.fixture.ts';
import type { Level } from './tuning.ts';

/** The reaction time in ticks: about a quarter of a second. */
const LATE = 8;
/** Largest error in a figure's position, in pixels. The error changes every `STEADY` ticks. */
const MISS = 45;
const STEADY = 12;
const LONGEST = 20 * 60;

/** Plays a match like a beginner, who steers the blue side with two keys. */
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
    // The next rod on the ball's way.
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
