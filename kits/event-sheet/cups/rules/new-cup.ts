import { shuffled } from '../../../../platform/random.ts';
import type { Rules } from './library.ts';

const TEAMS = 32;
const GROUP_SIZE = 4;

/** Draws eight groups: each has one of the eight strongest teams, one of the next eight, and so on. */
export function drawGroups({ state, random }: Rules): void {
  const { teamsArray, competitionArray: list } = state;
  const teams = Array.from({ length: TEAMS }, (_, team) => team);
  teams.sort((a, b) => Number(teamsArray.at(b, 1)) - Number(teamsArray.at(a, 1)) || a - b);
  const groups = TEAMS / GROUP_SIZE;
  const pots = Array.from({ length: GROUP_SIZE }, (_, pot) =>
    shuffled(random, teams.slice(pot * groups, (pot + 1) * groups)),
  );
  list.resize(TEAMS, 5, 1);
  list.clear();
  for (let row = 0; row < TEAMS; row++) {
    const group = Math.floor(row / GROUP_SIZE);
    list.set(pots[row % GROUP_SIZE]![group]!, row);
    list.set(group, row, 1);
  }
}

/** Begins a new cup with the chosen team, and clears the state of the last cup. */
export function beginCup({ state, functions }: Rules): void {
  const { competitionArray: list, groupTableArray: table, roundPairsArray: pairs, myTeamID } = state;
  state.myGroupID = Number(list.at(Math.max(0, list.rowOf(myTeamID)), 1));
  table.resize(GROUP_SIZE, 9, 1);
  table.clear();
  let place = 0;
  for (let row = 0; row < list.width; row++)
    if (list.at(row, 1) === state.myGroupID && place < GROUP_SIZE) table.set(list.at(row), place++);
  // This gives the table an order, even if the player skips the groups.
  functions.leagueStatsUpdate();
  pairs.resize(0, 3, 1);
  Object.assign(state, { COMPETITION_ROUND: 0, roundNum: 0, totalPointsInTheCup: 0 });
  Object.assign(state, { tempResultPlayer: 0, tempResultCPU: 0, savesMade: 0 });
}
