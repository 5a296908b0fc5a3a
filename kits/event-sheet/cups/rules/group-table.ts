/*
 * Plays the matches in `roundPairsArray`, adds them to `groupTableArray` and looks up where a team
 * stands. Each match leaves its goals in `state`, from where they are copied to the pairs, and the
 * table is updated from the pairs. Calls go through `functions`, so replaced functions are used
 * here too.
 */
import { below, type Library, type Rules } from './library.ts';
import { COLUMNS, numberAt } from './state.ts';

const { VICTORIES, GOALS_FOR, GOALS_AGAINST, GOAL_DIFF, POINTS, RANDOMVAL, DRAWS } = COLUMNS;
const LOSSES = 2;

type Named =
  | 'generateGroupResults'
  | 'updateGroupTable'
  | 'leagueStatsUpdate'
  | 'findPositionInGroup'
  | 'findPlacementInTheGroup'
  | 'teamFind';

/** Functions for the table of the player's group. */
export const groupTable = ({ state, functions, random }: Rules): Pick<Library, Named> => ({
  generateGroupResults(mode) {
    const { roundPairsArray: pairs } = state;
    for (let row = 0; row + 1 < pairs.width; row += 2) {
      functions.generateMatchResult(numberAt(pairs, row), numberAt(pairs, row + 1), mode);
      // Read the goals after the call that sets them and before the next match overwrites them. A
      // score of 2:1 is stored as 2, 1 in the first row and 1, 2 in the second, so each row has
      // its own team's goals first.
      const { team1Goals, team2Goals } = state;
      pairs.set(team1Goals, row, 1);
      pairs.set(team2Goals, row, 2);
      pairs.set(team2Goals, row + 1, 1);
      pairs.set(team1Goals, row + 1, 2);
    }
    functions.updateGroupTable();
  },

  // Adds to the existing totals, so a second call for the same pairs would count their matches
  // twice.
  updateGroupTable() {
    const { roundPairsArray: pairs, groupTableArray: table } = state;
    const add = (row: number, column: number, value: number) =>
      table.set(numberAt(table, row, column) + value, row, column);
    for (let played = 0; played < pairs.width; played++) {
      const scored = numberAt(pairs, played, 1);
      const conceded = numberAt(pairs, played, 2);
      for (let row = 0; row < table.width; row++) {
        if (table.at(row) !== pairs.at(played)) continue;
        add(row, GOALS_FOR, scored);
        add(row, GOALS_AGAINST, conceded);
        add(row, scored > conceded ? VICTORIES : scored === conceded ? DRAWS : LOSSES, 1);
        // Difference and points come from the totals, so they must follow the additions above: 1
        // win and 2 draws give 3 * 1 + 2 = 5 points.
        table.set(numberAt(table, row, GOALS_FOR) - numberAt(table, row, GOALS_AGAINST), row, GOAL_DIFF);
        table.set(3 * numberAt(table, row, VICTORIES) + numberAt(table, row, DRAWS), row, POINTS);
        table.set(below(random, 1000), row, RANDOMVAL);
      }
    }
  },

  leagueStatsUpdate() {
    const { groupTableArray: table } = state;
    for (let row = 0; row < table.width; row++) {
      table.set(numberAt(table, row, GOALS_FOR) - numberAt(table, row, GOALS_AGAINST), row, GOAL_DIFF);
      table.set(3 * numberAt(table, row, VICTORIES), row, POINTS);
      table.set(below(random, 100), row, RANDOMVAL);
    }
  },

  findPositionInGroup: (team) => state.groupTableArray.rowOf(team) + 1,
  // The leader and a team that isn't in the table both give 0, so callers can't tell them apart.
  findPlacementInTheGroup: (team) => Math.max(0, state.sortArray.rowOf(team)),
  teamFind: () => -1,
});
