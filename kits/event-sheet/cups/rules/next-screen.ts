import type { Rules } from './library.ts';
import { numberAt } from './state.ts';

/** The screen after a match. Raise `COMPETITION_ROUND` first. After a draw in the knockout the player goes through. */
export const afterMatch = ({
  COMPETITION_ROUND,
  GROUP_PHASE_FINAL_ROUND,
  tempResultPlayer,
  tempResultCPU,
}: Rules['state']): 'beforeMatchGroups' | 'gameOver' | 'knockoutPhase' => {
  if (COMPETITION_ROUND <= GROUP_PHASE_FINAL_ROUND) return 'beforeMatchGroups';
  return tempResultPlayer < tempResultCPU ? 'gameOver' : 'knockoutPhase';
};

/** The step after the group table. If it is a match, this also sets the opponent and the home side. */
export function afterTable({ state }: Pick<Rules, 'state'>): 'match' | 'knockoutPhase' | 'gameOver' {
  const { roundPairsArray: pairs, myTeamID } = state;
  if (state.COMPETITION_ROUND >= state.GROUP_PHASE_FINAL_ROUND)
    return state.qualifiedArray.rowOf(myTeamID) >= 0 ? 'knockoutPhase' : 'gameOver';
  const row = Math.max(0, pairs.rowOf(myTeamID));
  const isHome = row % 2 === 0;
  state.wePlayHome = isHome ? 'yes' : 'no';
  state.opponentID = numberAt(pairs, isHome ? row + 1 : row - 1);
  return 'match';
}
