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
  return Number.isInteger(level) && level >= 1 && level <= matches + 1 ? level : 1;
}

export function storedScores(text: string | null, matches = MATCHES): number[] {
  try {
    const scores: unknown = JSON.parse(text ?? '');
    if (Array.isArray(scores) && scores.length === matches && scores.every((score) => Number.isFinite(score)))
      return scores as number[];
  } catch {
    // Not a list at all.
  }
  return noScores(matches);
}

/** The game may be open in another window, too: what was stored there is kept where it is more. */
export function keepStored(progress: Progress, level: string | null, scores: string | null): void {
  const { s_aScores: known } = progress;
  const stored = storedScores(scores, known.length);
  if (level !== null) progress.s_iLastLevel = Math.max(progress.s_iLastLevel, storedLevel(level, known.length));
  progress.s_aScores = known.map((score, i) => Math.max(score, stored[i]!));
}
