import type { Globals } from './globals.ts';

export const BALLS = 24;
/** The last ball that a score unlocks; the others take games played. */
const LAST_BY_SCORE = 20;
const GAMES = [200, 500, 1000];

/** What unlocks a ball: the best try for the first ones, games played for the last three. */
export const requirement = (ball: number) => (ball <= LAST_BY_SCORE ? 5 * ball : GAMES[ball - LAST_BY_SCORE - 1]!);

export const isUnlocked = (ball: number, { highscore, times }: Globals) =>
  requirement(ball) <= (ball <= LAST_BY_SCORE ? highscore : times);

export const requirementText = (ball: number) =>
  ball <= LAST_BY_SCORE ? scoreText(requirement(ball)) : gamesText(requirement(ball));

export const scoreText = (score: number) => `SCORE ${score} POINTS PER GAME`;
export const gamesText = (times: number) => `PLAY THE GAME ${times} TIMES`;

/** Games played that are celebrated. */
export const isMilestone = (times: number) => GAMES.includes(times);
