import type { Rules } from './library.ts';
import { numberAt } from './state.ts';

/** Where a finished match leads, once `COMPETITION_ROUND` has been raised. A drawn knockout match goes on. */
export const afterMatch = ({
  COMPETITION_ROUND,
  GROUP_PHASE_FINAL_ROUND,
  tempResultPlayer,
  tempResultCPU,
}: Rules['state']): 'beforeMatchGroups' | 'gameOver' | 'knockoutPhase' => {
  if (COMPETITION_ROUND <= GROUP_PHASE_FINAL_ROUND) return 'beforeMatchGroups';
  return tempResultPlayer < tempResultCPU ? 'gameOver' : 'knockoutPhase';
};

/** From the group table to the player's next match, or out of the groups. */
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
