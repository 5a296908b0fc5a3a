import type { Table } from '../../documents/table.ts';
import { below, type Library, type Rules } from './library.ts';
import { copyTable, numberAt, TEAM } from './state.ts';

/** Columns of the list of all teams. `CHANCE` is a random number that decides between equal teams. */
const GROUP = 1;
const SCORE = 2;
const CHANCE = 3;
/** In a simulated group, a team's score is the sum of this many random numbers below its strength. */
const DRAWS = 20;
const GROUP_SIZE = 4;

/** Functions that choose the teams for the knockout: the two best teams of each group. */
export function qualification(rules: Rules): Pick<Library, 'groupStageFinished-v2' | 'groupStageFinished'> {
  const { state, functions, random } = rules;

  const simulate = (list: Table, row: number) => {
    const strength = numberAt(state.teamsArray, numberAt(list, row), TEAM.strength);
    let score = numberAt(list, row, SCORE);
    for (let i = 0; i < DRAWS; i++) score += below(random, strength);
    list.set(score, row, SCORE);
  };

  /** Keeps the two best teams of each group. */
  const cut = (list: Table) => {
    const { sortArray } = state;
    copyTable(list, sortArray);
    for (const column of [CHANCE, SCORE, GROUP]) functions.Sort_Column(column);
    sortArray.reverse();
    for (let first = sortArray.width - GROUP_SIZE; first >= 0; first -= GROUP_SIZE) {
      sortArray.removeRow(first + 3);
      sortArray.removeRow(first + 2);
    }
    copyTable(sortArray, list);
  };

  const shuffle = (list: Table) => {
    const { sortArray } = state;
    copyTable(list, sortArray);
    list.clear();
    for (let row = 0; row < list.width; row++) {
      const pick = below(random, sortArray.width);
      list.set(sortArray.at(pick), row);
      sortArray.removeRow(pick);
    }
  };

  const orderGroup = () => {
    copyTable(state.groupTableArray, state.sortArray);
    functions.Sort_Array();
  };

  return {
    'groupStageFinished-v2'() {
      const { qualifiedArray: list, myGroupTopArray: top, myTeamID } = state;
      copyTable(state.competitionArray, list);
      orderGroup();
      copyTable(state.sortArray, top);
      for (let row = list.width - 1; row >= 0; row--) {
        if (list.at(row, GROUP) === state.myGroupID) {
          list.removeRow(row);
          continue;
        }
        simulate(list, row);
        list.set(below(random, 100), row, CHANCE);
      }
      cut(list);
      const isThrough = top.at(0) === myTeamID || top.at(1) === myTeamID;
      if (rules.skipsGroups && state.SKIP_GROUPS === 'yes' && !isThrough) top.set(myTeamID, 0);
      list.insertRow(top.at(0));
      list.insertRow(top.at(1));
      shuffle(list);
    },

    groupStageFinished() {
      const { qualifiedArray: list } = state;
      copyTable(state.competitionArray, list);
      orderGroup();
      for (let row = list.width - 1; row >= 0; row--) {
        if (list.at(row, GROUP) === state.myGroupID)
          list.set(10 - functions.findPlacementInTheGroup(numberAt(list, row)), row, SCORE);
        else simulate(list, row);
        list.set(below(random, 100), row, CHANCE);
      }
      cut(list);
      shuffle(list);
    },
  };
}
