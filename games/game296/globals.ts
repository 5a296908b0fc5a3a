import { getItem } from '../../kits/class-per-file-studio/storage.ts';
import type { CScenario } from './rules/CScenario.ts';
import { createSettings } from './rules/settings.ts';

/** The game's settings. Scripts of the page can read and change them, and the rules receive them as a parameter. */
export const settings = createSettings();

export const visit = {
  s_iBestScore: 0,
  /** The physics world of the current series. */
  s_oScenario: null as CScenario | null,
};

export const bestScoreKey = (): string => settings.LOCALSTORAGE_STRING[settings.LOCAL_BEST_SCORE]!;

/** The stored best score, or 0 if the stored text isn't a positive number. */
export function storedBest(): number {
  const best = Math.floor(Number(getItem(bestScoreKey())));
  return Number.isSafeInteger(best) && best > 0 ? best : 0;
}
