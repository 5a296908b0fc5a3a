import { globals } from '../../kits/class-per-file-studio/globals.ts';
import type { CScenario } from './rules/CScenario.ts';
import { noScores, type Progress } from './rules/progress.ts';
import { createSettings } from './rules/settings.ts';

/** The records of this game that the page can read and set: the rules are handed them. */
export const settings = createSettings();

export const visit = {
  /** The best score of each match. */
  s_aScores: noScores(),
  /** The world of the match that is shown. */
  s_oScenario: null as CScenario | null,
};

/** The highest match that is open stands among the kit's own globals. */
export const progress: Progress = {
  get s_iLastLevel() {
    return globals.s_iLastLevel;
  },
  set s_iLastLevel(level) {
    globals.s_iLastLevel = level;
  },
  get s_aScores() {
    return visit.s_aScores;
  },
  set s_aScores(scores) {
    visit.s_aScores = scores;
  },
};
