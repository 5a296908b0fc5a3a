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
