/*
 * Keeps one best score in the page's storage and answers with it for all four periods; `set` ends
 * in `get`, so both answer alike, after 100 ms.
 */
import { pageStore } from '../../platform/storage.ts';

// A stand-in for the host's leaderboard: it knows only this device's results.

type Period = 'day' | 'week' | 'month' | 'ever';
type Answer = (told: { stats: Record<Period, { highscore: number; rank: number; total: number }> }) => void;

const KEY = 'host-highscore';
const store = pageStore();
const best = () => Number(store.read(KEY) ?? 0);

export const highscores = {
  get(answer: Answer): void {
    const highscore = best();
    // Without a stored score, or with 0, rank and total are 0 too.
    const place = { highscore, rank: highscore ? 1 : 0, total: highscore ? 1 : 0 };
    setTimeout(() => answer({ stats: { day: place, week: place, month: place, ever: place } }), 100);
  },
  set(score: number, answer: Answer): void {
    if (score > best()) store.write(KEY, String(score));
    highscores.get(answer);
  },
};
