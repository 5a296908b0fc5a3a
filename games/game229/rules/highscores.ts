import { wholeNumber } from '../../../platform/storage.ts';

/** The player's best challenge run in one of the host's lists. */
interface Ranking {
  highscore: number;
  rank: number;
  total: number;
}
export const PERIODS = ['day', 'week', 'month', 'ever'] as const;
export interface Highscores {
  stats: Record<(typeof PERIODS)[number], Ranking>;
}

/** The service for highscores, which the host may define on the page. */
interface HighscorePage {
  simpleHighscoreAPI?: {
    get(callback: (record: unknown) => void): void;
    set(score: number, callback: (record: unknown) => void): void;
  };
}

type Fields = Record<string, unknown> | null | undefined;
const numberIn = (record: unknown, field: string) => wholeNumber(String((record as Fields)?.[field]), 0);

/** Reads the answer of the service. Missing and invalid numbers become 0. */
export function readHighscores(record: unknown): Highscores {
  const stats = (record as Fields)?.stats as Fields;
  const period = (name: string): Ranking => ({
    highscore: numberIn(stats?.[name], 'highscore'),
    rank: numberIn(stats?.[name], 'rank'),
    total: numberIn(stats?.[name], 'total'),
  });
  return { stats: { day: period('day'), week: period('week'), month: period('month'), ever: period('ever') } };
}

/**
 * Asks the service for the player's highscores, or reports a new score to it. Does nothing if the host has no such
 * service.
 */
export function askHighscores(page: object, answer: (record: unknown) => void, score?: number): void {
  const service = (page as HighscorePage).simpleHighscoreAPI;
  try {
    if (score === undefined) service?.get(answer);
    else service?.set(score, answer);
  } catch {
    // If the service fails, the game continues without it.
  }
}
