import { below, type Library, type Rules } from '../../../kits/event-sheet/cups/rules/library.ts';
import { shootOutScore } from '../../../kits/event-sheet/cups/rules/match-result.ts';
import { numberAt, TEAM } from '../../../kits/event-sheet/cups/rules/state.ts';
import type { Hoops } from '../world.ts';

const CHANCES = 9;
const DEFENCE = 2;

/** Simulates a match. The winner has the points that win a match, and the loser has one to four fewer. */
const generateMatchResult =
  ({ state, random }: Pick<Rules, 'state' | 'random'>, hoops: Hoops): Library['generateMatchResult'] =>
  (team1, team2, mode) => {
    const strengths = [team1, team2].map((team) => numberAt(state.teamsArray, team, TEAM.strength));
    const all = strengths[0]! + strengths[1]!;
    const scored = strengths.map((strength) => {
      let count = 0;
      for (let i = 0; i < CHANCES; i++) if (strength > random() * all * DEFENCE) count++;
      return count;
    });
    const isLevel = scored[0] === scored[1];
    let firstWins = isLevel ? random() >= 0.5 : scored[0]! > scored[1]!;
    let score: readonly [winner: number, loser: number] = [hoops.pointsToWin, hoops.pointsToWin - 1 - below(random, 4)];
    if (mode === 'penalties') {
      firstWins = random() >= 0.5;
      score = shootOutScore(random);
    }
    [state.team1Goals, state.team2Goals] = firstWins ? score : [score[1], score[0]];
    const { myTeamID, tempResultPlayer, tempResultCPU } = state;
    console.log(
      `***   Func param 0: ${team1}, Func param 1: ${team2}, myTeamID: ${myTeamID}, tempResultPlayer: ${tempResultPlayer}, tempResultCPU: ${tempResultCPU}`,
    );
    // The player's own match keeps its real score.
    if (team1 === myTeamID) [state.team1Goals, state.team2Goals] = [tempResultPlayer, tempResultCPU];
    else if (team2 === myTeamID) [state.team1Goals, state.team2Goals] = [tempResultCPU, tempResultPlayer];
  };

/** The tournament's own functions. They also print match results, rounds and the history to the console. */
export function hoopsFunctions(cup: Pick<Rules, 'state' | 'random' | 'functions'>, hoops: Hoops): Partial<Library> {
  const { generateGroupResults, updateHistory } = cup.functions;
  return {
    generateMatchResult: generateMatchResult(cup, hoops),
    generateGroupResults(mode) {
      console.log('Generate group results');
      generateGroupResults(mode);
    },
    updateHistory(index, value, mode) {
      updateHistory(index, value, mode);
      console.log(`History, webStorage: ${cup.state.history}`);
    },
  };
}
