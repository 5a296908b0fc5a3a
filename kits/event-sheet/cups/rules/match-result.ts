/*
 * Makes up match scores from the strengths of two teams and leaves them in `state`. Later steps
 * override earlier ones: random goals, then a shoot-out score, then the player's real result, and
 * last the extra goal that settles a drawn knockout match.
 */
import type { Random } from '../../../../platform/random.ts';
import { below, type Library, type Rules } from './library.ts';
import { numberAt, TEAM } from './state.ts';

const CHANCES = 6;
/** The probability that a chance becomes a goal is divided by this number. */
const DEFENCE = 2;

/** A random score of a shoot-out: 3 to 6 goals for the winner, one or two fewer for the loser. */
export function shootOutScore(random: Random): [winner: number, loser: number] {
  // The loser gets at least 3 - 2 = 1 goal, and the two scores are never equal.
  const winner = 3 + below(random, 4);
  return [winner, winner - 1 - below(random, 2)];
}

export const matchResults = ({ state, random }: Rules): Pick<Library, 'generateMatchResult'> => ({
  generateMatchResult(team1, team2, mode) {
    const [first, second] = [team1, team2].map((team) => numberAt(state.teamsArray, team, TEAM.strength)) as [
      number,
      number,
    ];
    const goals = (strength: number) => {
      let scored = 0;
      // With strengths 60 and 40, the first team scores if 60 > random * 200, so each chance has a
      // probability of 0.3, or 1.8 goals on average.
      for (let i = 0; i < CHANCES; i++) if (strength > random() * (first + second) * DEFENCE) scored++;
      return scored;
    };
    state.team1Goals = goals(first);
    state.team2Goals = goals(second);
    if (mode === 'penalties') {
      const firstWins = random() >= 0.5;
      const [winner, loser] = shootOutScore(random);
      state.team1Goals = firstWins ? winner : loser;
      state.team2Goals = firstWins ? loser : winner;
    }
    // This comes after the shoot-out, so the player's own match keeps its real score in that mode
    // too.
    const { myTeamID, tempResultPlayer, tempResultCPU } = state;
    if (team2 === myTeamID) {
      state.team1Goals = tempResultCPU;
      state.team2Goals = tempResultPlayer;
    } else if (team1 === myTeamID) {
      state.team1Goals = tempResultPlayer;
      state.team2Goals = tempResultCPU;
    }
    // Only this mode breaks a draw, also in the player's match: 1:1 becomes 2:1 or 1:2.
    if (mode !== 'knockout' || state.team1Goals !== state.team2Goals) return;
    console.log('Decide who wins after draw match in knockout');
    if (random() >= 0.5) state.team1Goals++;
    else state.team2Goals++;
  },
});
