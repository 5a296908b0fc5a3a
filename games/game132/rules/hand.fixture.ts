import { type Random, seeded } from '../../../platform/random.ts';
import { Tweens } from '../../../platform/tweens.ts';
import { type GameData, Match, type Side } from './match.ts';

/** How well a simulated player plays. */
export interface Hand {
  /** Seconds until the player sees a change. */
  sight: number;
  /** Additional seconds until the hand moves after a shot of the computer. */
  reaction: number;
  /** Shortest and longest time from the bounce to the swipe, in seconds. */
  timing: readonly [number, number];
  /** Highest speed at which the hand follows the ball, in pixels per second. */
  reach: number;
  /** Lowest and highest speed of a swipe, in pixels per second. */
  stroke: readonly [number, number];
  /** Largest distance between the hand's aim and the ball, in pixels. */
  miss: number;
}

export const BEGINNER: Hand = {
  sight: 0.15,
  reaction: 0.15,
  timing: [0.03, 0.13],
  reach: 1200,
  stroke: [800, 3000],
  miss: 35,
};
export const SKILLED: Hand = {
  sight: 0.1,
  reaction: 0.08,
  timing: [0.03, 0.08],
  reach: 2400,
  stroke: [1500, 4200],
  miss: 18,
};

interface Report {
  winner: Side;
  score: string;
  /** Hits after the serve, for each point. */
  rallies: number[];
  sounds: string[];
  seconds: number;
}

const FRAME = 1 / 60;
/** Number of frames from which the player estimates where the ball is going. */
const LOOK = 5;

/**
 * A simulated player who sees the ball with a delay and estimates where it is now. The hand moves there, and swipes
 * upwards after the bounce.
 */
function player(match: Match, hand: Hand, random: Random) {
  /** X of the ball in the last frames, the latest first. */
  let seen: number[] = [];
  const late = Math.round(hand.sight / FRAME);
  const between = ([from, to]: readonly [number, number]) => from + random() * (to - from);
  let aside = 0;
  let stroke = 0;
  let timing = 0;
  let sinceHit = 0;
  let sinceBounce = 0;
  return () => {
    const { ball, userBat, view } = match;
    const serves = ball.servingState === 0 && ball.lastHit === 'user' && ball.canHit;
    const comes = ball.lastHit === 'enemy' && ball.servingState > 0;
    const canHit = comes && ball.bounceNum === (ball.servingState === 1 ? 2 : 1);
    sinceHit = comes ? sinceHit + FRAME : 0;
    sinceBounce = canHit || serves ? sinceBounce + FRAME : 0;
    seen = comes ? [ball.x, ...seen].slice(0, late + LOOK) : [];
    const at = seen[late] ?? view.width / 2;
    const ahead = at + ((at - (seen[late + LOOK - 1] ?? at)) / (LOOK - 1)) * late;
    const lowest = view.height / 4 + 290;
    const step = hand.reach * FRAME;
    const towards = (from: number, to: number) => from + Math.max(-step, Math.min(step, to - from));

    if (sinceBounce > timing) {
      stroke ||= between(hand.stroke);
      userBat.targY -= stroke * FRAME;
      if (userBat.targY < view.height / 4 + 100) userBat.targY = serves ? lowest : view.height / 4 + 100;
    } else {
      if (stroke || !timing) {
        aside = (random() * 2 - 1) * hand.miss;
        timing = between(hand.timing);
      }
      stroke = 0;
      userBat.targY = towards(userBat.targY, lowest);
    }
    userBat.targX = towards(userBat.targX, sinceHit > hand.sight + hand.reaction ? ahead + aside : view.width / 2);
  };
}

export function playMatch(
  position: { cupId: number; gameId: number },
  hand: Hand,
  seed: string | number,
  view = { width: 888, height: 500 },
): Report {
  const random = seeded(seed);
  const tweens = new Tweens();
  const game: GameData = { ...position, userId: 53, enemyId: 0, userScore: 0, enemyScore: 0 };
  const rallies: number[] = [];
  const sounds: string[] = [];
  const match: Match = new Match(game, {
    view,
    tweens,
    random,
    playSound: (clip) => sounds.push(clip),
    pointWon: () => rallies.push(match.rallyHits),
    matchOver: () => undefined,
  });
  const move = player(match, hand, random);
  let seconds = 0;
  while (!match.over && seconds < 3600) {
    seconds += FRAME;
    tweens.advance(FRAME);
    move();
    match.update(FRAME);
  }
  const winner = game.userScore > game.enemyScore ? 'user' : 'enemy';
  return { winner, score: `${game.userScore}-${game.enemyScore}`, rallies, sounds, seconds };
}
