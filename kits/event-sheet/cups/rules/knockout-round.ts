import type { Rules } from './library.ts';
import { shootOutScore } from './match-result.ts';
import { numberAt } from './state.ts';

/** Columns of `competitionArray` after a round. `IS_OUT` is -1 for a team that has lost. */
export const GOALS = 1;
export const IS_OUT = 2;

/** Plays a knockout round. The player's match keeps its real score; all others get the score of a shoot-out. */
export function playRound({ state, random }: Pick<Rules, 'state' | 'random'>): void {
  const { competitionArray: teams, winnersArray: winners, myTeamID, ourGoals, opponentGoals } = state;
  winners.resize(0, 1, 1);
  for (let row = 0; row + 1 < teams.width; row += 2) {
    const firstWins = random() < 0.5;
    const [more, fewer] = shootOutScore(random);
    let score = firstWins ? [more, fewer] : [fewer, more];
    if (teams.at(row) === myTeamID) score = [ourGoals, opponentGoals];
    else if (teams.at(row + 1) === myTeamID) score = [opponentGoals, ourGoals];
    score.forEach((goals, side) => void teams.set(goals, row + side, GOALS));
    const loser = score[0]! < score[1]! ? row : row + 1;
    const winner = loser === row ? row + 1 : row;
    teams.set(-1, loser, IS_OUT);
    winners.insertRow(teams.at(winner));
    if (row / 2 !== state.headlinePairIndex) continue;
    state.headlineLoserID = numberAt(teams, loser);
    state.headlineWinnerID = numberAt(teams, winner);
  }
}
