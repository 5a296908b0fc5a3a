export const LEVEL_KEY = 'LevelReached';
export const SCORES_KEY = 'Scores';
const MATCHES = 10;

/** The player's progress. Scripts of the page can read and change it. */
export interface Progress {
  /** The highest unlocked match, counted from 1. After the last match is won, it is the number of matches plus 1. */
  s_iLastLevel: number;
  /** The best score of each match. */
  s_aScores: number[];
}

export const noScores = (matches = MATCHES): number[] => Array.from({ length: matches }, () => 0);

/** Reads the highest unlocked match. If the stored text is damaged, only the first match is unlocked. */
export function storedLevel(text: string, matches = MATCHES): number {
  const level = Number(text);
  return Number.isInteger(level) && level >= 1 ? Math.min(level, matches + 1) : 1;
}

/** Reads the scores of all matches. Each missing or invalid score becomes 0. */
export function storedScores(text: string | null, matches = MATCHES): number[] {
  const none = noScores(matches);
  try {
    const scores: unknown = JSON.parse(text ?? '');
    return Array.isArray(scores) ? none.map((zero, i) => (Number.isFinite(scores[i]) ? scores[i] : zero)) : none;
  } catch {
    return none;
  }
}

/** Takes over higher values that another window of the game has stored. */
export function keepStored(progress: Progress, level: string | null, scores: string | null): void {
  const { s_aScores: known } = progress;
  const stored = storedScores(scores, known.length);
  if (level !== null) progress.s_iLastLevel = Math.max(progress.s_iLastLevel, storedLevel(level, known.length));
  progress.s_aScores = known.map((score, i) => Math.max(score, stored[i]!));
}
