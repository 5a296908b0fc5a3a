import type { CupState } from './state.ts';

/** What a match is worth: goals and saves, more of it in every round. */
export function countMatch(state: CupState): void {
  state.ourGoals = state.tempResultPlayer;
  state.opponentGoals = state.tempResultCPU;
  state.pointsInThisGame = (state.roundNum + 1) * (state.ourGoals + state.savesMade);
  state.totalPointsInTheCup += state.pointsInThisGame;
}
