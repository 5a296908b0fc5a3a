import { wholeNumber } from '../../../platform/storage.ts';

/** Places of the player's challenge runs in the host's lists. */
interface Ranking {
  highscore: number;
  rank: number;
  total: number;
}
export const PERIODS = ['day', 'week', 'month', 'ever'] as const;
export interface Highscores {
  stats: Record<(typeof PERIODS)[number], Ranking>;
}

/** What the host's page may offer, and how it answers. */
interface HighscorePage {
  simpleHighscoreAPI?: {
    get(callback: (record: unknown) => void): void;
    set(score: number, callback: (record: unknown) => void): void;
  };
}

type Fields = Record<string, unknown> | null | undefined;
const numberIn = (record: unknown, field: string) => wholeNumber(String((record as Fields)?.[field]), 0);

/** The answer with nothing but numbers in it; 0 for what is missing. */
export function readHighscores(record: unknown): Highscores {
  const stats = (record as Fields)?.stats as Fields;
  const period = (name: string): Ranking => ({
    highscore: numberIn(stats?.[name], 'highscore'),
    rank: numberIn(stats?.[name], 'rank'),
    total: numberIn(stats?.[name], 'total'),
  });
  return { stats: { day: period('day'), week: period('week'), month: period('month'), ever: period('ever') } };
}

/** Asks the host's service, if there is one: for the record, or with a new score. */
export function askHighscores(page: object, answer: (record: unknown) => void, score?: number): void {
  const service = (page as HighscorePage).simpleHighscoreAPI;
  try {
    if (score === undefined) service?.get(answer);
    else service?.set(score, answer);
  } catch {
    // The run counts for the player all the same.
  }
}
