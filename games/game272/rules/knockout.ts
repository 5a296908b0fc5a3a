import { openBracket } from '../../../kits/event-sheet/cups/rules/bracket.ts';
import { drawPairs } from '../../../kits/event-sheet/cups/rules/draw.ts';
import type { CupState } from '../../../kits/event-sheet/cups/rules/state.ts';
import type { LeagueCup } from '../league-cup.ts';

const TEAMS = 16;

/** Starts the knockout after the groups, and draws the first pairs of the sixteen teams that are left. */
export function openKnockout(cup: LeagueCup): void {
  const { state } = cup;
  const { qualifiedArray, winnersArray, competitionArray } = state;
  winnersArray.resize(0, 1, 1);
  for (let place = 0; place < TEAMS; place++) winnersArray.insertRow(qualifiedArray.at(place));
  competitionArray.resize(TEAMS, 5, 1);
  competitionArray.clear();
  state.roundNum = 1;
  drawPairs(cup);
  openBracket(state, competitionArray);
}

const isKnockout = ({ COMPETITION_ROUND, GROUP_PHASE_FINAL_ROUND }: CupState) =>
  COMPETITION_ROUND > GROUP_PHASE_FINAL_ROUND;

/**
 * Stores the score of a finished match for the results and newspapers, with the number of its round in the knockout.
 * Returns whether the player is out.
 */
export function closeMatch(state: CupState): boolean {
  state.ourGoals = state.tempResultPlayer;
  state.opponentGoals = state.tempResultCPU;
  if (!isKnockout(state)) return false;
  state.roundNum = state.COMPETITION_ROUND - state.GROUP_PHASE_FINAL_ROUND;
  return state.ourGoals < state.opponentGoals;
}

export const afterMatch = (state: CupState): string => (isKnockout(state) ? 'results' : 'beforeMatchGroups');
