import { getItem } from '../../kits/class-per-file-studio/storage.ts';
import type { CScenario } from './rules/CScenario.ts';
import { createSettings } from './rules/settings.ts';

/** The records of this game that the page can read and set: the rules are handed them. */
export const settings = createSettings();

export const visit = {
  s_iBestScore: 0,
  /** The world of the series that is played. */
  s_oScenario: null as CScenario | null,
};

export const bestScoreKey = (): string => settings.LOCALSTORAGE_STRING[settings.LOCAL_BEST_SCORE]!;

/** What is stored as the best score; what is no number counts as none. */
export function storedBest(): number {
  const best = Math.floor(Number(getItem(bestScoreKey())));
  return Number.isSafeInteger(best) && best > 0 ? best : 0;
}
