import type { Library, Rules } from './library.ts';
import { COLUMNS } from './state.ts';

/** Sorts by one column after the other, the most important one last, because equal rows keep their order. */
export const order = ({
  state,
  functions,
}: Rules): Pick<Library, 'Sort_Array' | 'Sort_Column' | 'Swap_Cells' | 'sortJoinedGroups'> => ({
  Sort_Column: (column) => state.sortArray.sortRows(column),
  Swap_Cells(column) {
    const { sortArray } = state;
    const first = sortArray.at(0);
    sortArray.set(sortArray.at(0, column), 0);
    sortArray.set(first, 0, column);
  },
  sortJoinedGroups: () => undefined,
  Sort_Array() {
    const { RANDOMVAL, VICTORIES, GOALS_FOR, GOAL_DIFF, POINTS } = COLUMNS;
    for (const column of [RANDOMVAL, VICTORIES, GOALS_FOR, GOAL_DIFF, POINTS]) functions.Sort_Column(column);
    state.sortArray.reverse();
  },
});
