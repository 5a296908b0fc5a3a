import { globals } from '../../kits/class-per-file-studio/globals.ts';
import type { CScenario } from './rules/CScenario.ts';
import { noScores, type Progress } from './rules/progress.ts';
import { createSettings } from './rules/settings.ts';

/** The game's settings. Scripts of the page can read and change them, and the rules receive them as a parameter. */
export const settings = createSettings();

export const visit = {
  /** The best score of each match. */
  s_aScores: noScores(),
  /** The physics world of the current match. */
  s_oScenario: null as CScenario | null,
};

/** The player's progress. The kit's global variables contain the highest unlocked match. */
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
