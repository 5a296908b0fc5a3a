import type { Globals } from './globals.ts';

export const BALLS = 24;
/** The last ball that a score unlocks; the others take games played. */
const LAST_BY_SCORE = 20;
const GAMES = [200, 500, 1000];

/** What unlocks a ball: the best try for the first ones, games played for the last three. */
const requirement = (ball: number) => (ball <= LAST_BY_SCORE ? 5 * ball : GAMES[ball - LAST_BY_SCORE - 1]!);

export const isUnlocked = (ball: number, { highscore, times }: Globals) =>
  requirement(ball) <= (ball <= LAST_BY_SCORE ? highscore : times);

export const requirementText = (ball: number) =>
  ball <= LAST_BY_SCORE ? `SCORE ${requirement(ball)} POINTS PER GAME` : `PLAY THE GAME ${requirement(ball)} TIMES`;

/** The ball that exactly this score wins. */
export const wonByScore = (score: number) =>
  score > 0 && score % 5 === 0 && score / 5 <= LAST_BY_SCORE ? score / 5 : undefined;

/** The ball that exactly this many games played win. */
export const wonByGames = (times: number) =>
  GAMES.includes(times) ? LAST_BY_SCORE + 1 + GAMES.indexOf(times) : undefined;
