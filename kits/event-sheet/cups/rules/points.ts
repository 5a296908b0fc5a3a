import type { CupState } from './state.ts';

/** Counts the points of a match: goals and saves bring more points in each later round. */
export function countMatch(state: CupState): void {
  state.ourGoals = state.tempResultPlayer;
  state.opponentGoals = state.tempResultCPU;
  state.pointsInThisGame = (state.roundNum + 1) * (state.ourGoals + state.savesMade);
  state.totalPointsInTheCup += state.pointsInThisGame;
}
