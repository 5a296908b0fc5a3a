import type { Scores } from './rules/Match.ts';
import { createSettings } from './rules/settings.ts';
import type { CEndPanel } from './screens/CEndPanel.ts';

/** Settings that scripts of the page can read and change. The rules receive them as an argument. */
export const settings = createSettings();

export const visit: Scores & { s_bFirstTimePlaying: boolean; s_oEndPanel: CEndPanel | null } = {
  s_iBestScore: 0,
  s_iTotalScore: 0,
  /** Whether the next game opens with the help panel. */
  s_bFirstTimePlaying: true,
  /** The result panel, while it is open. */
  s_oEndPanel: null,
};

export const BEST_SCORE_KEY = 'quilvane_best_score';
export const TOTAL_SCORE_KEY = 'quilvane_total_score';
