export const LEVEL_KEY = 'LevelReached';
export const SCORES_KEY = 'Scores';
const MATCHES = 10;

/** How far the player has come. The page can read and set both. */
export interface Progress {
  /** The highest match that may be played, counted from 1; one more than there are once the last one is won. */
  s_iLastLevel: number;
  /** The best score of each match. */
  s_aScores: number[];
}

export const noScores = (matches = MATCHES): number[] => Array.from({ length: matches }, () => 0);

/** A stored text may be damaged: then the first match is the only one open. */
export function storedLevel(text: string, matches = MATCHES): number {
  const level = Number(text);
  return Number.isInteger(level) && level >= 1 ? Math.min(level, matches + 1) : 1;
}

/** A list may be too short, or hold anything: what is a score in it stays one. */
export function storedScores(text: string | null, matches = MATCHES): number[] {
  const none = noScores(matches);
  try {
    const scores: unknown = JSON.parse(text ?? '');
    return Array.isArray(scores) ? none.map((zero, i) => (Number.isFinite(scores[i]) ? scores[i] : zero)) : none;
  } catch {
    return none;
  }
}

/** The game may be open in another window, too: what was stored there is kept where it is more. */
export function keepStored(progress: Progress, level: string | null, scores: string | null): void {
  const { s_aScores: known } = progress;
  const stored = storedScores(scores, known.length);
  if (level !== null) progress.s_iLastLevel = Math.max(progress.s_iLastLevel, storedLevel(level, known.length));
  progress.s_aScores = known.map((score, i) => Math.max(score, stored[i]!));
}
