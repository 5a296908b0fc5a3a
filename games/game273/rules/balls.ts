import type { Globals } from './globals.ts';

export const BALLS = 24;
/** The last ball that a score unlocks. The balls after it need a number of games played. */
const LAST_BY_SCORE = 20;
const GAMES = [200, 500, 1000];

/** What unlocks a ball: a score in one game, or for the last three balls the number of games played. */
const requirement = (ball: number) => (ball <= LAST_BY_SCORE ? 5 * ball : GAMES[ball - LAST_BY_SCORE - 1]!);

export const isUnlocked = (ball: number, { highscore, times }: Globals) =>
  requirement(ball) <= (ball <= LAST_BY_SCORE ? highscore : times);

export const requirementText = (ball: number) =>
  ball <= LAST_BY_SCORE ? `SCORE ${requirement(ball)} POINTS PER GAME` : `PLAY THE GAME ${requirement(ball)} TIMES`;

/** The ball that exactly this score unlocks. */
export const wonByScore = (score: number) =>
  score > 0 && score % 5 === 0 && score / 5 <= LAST_BY_SCORE ? score / 5 : undefined;

/** The ball that exactly this number of games played unlocks. */
export const wonByGames = (times: number) =>
  GAMES.includes(times) ? LAST_BY_SCORE + 1 + GAMES.indexOf(times) : undefined;
