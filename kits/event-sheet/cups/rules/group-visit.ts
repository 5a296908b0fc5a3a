import { Table } from '../../documents/table.ts';
import type { Rules } from './library.ts';
import { copyTable, numberAt } from './state.ts';

/** Data for the screen with the player's group. */
interface GroupVisit {
  /** Whether no match has been played yet. If so, `pairs` are the next matches, otherwise the last ones. */
  isFirst: boolean;
  /** Whether all group matches are over. Then it is known which teams go through. */
  isLast: boolean;
  /** The four teams of the two pairs, each pair's home side first. */
  pairs: readonly number[];
  /** Scores of the two pairs, such as 2:1. Empty before the first match. */
  results: readonly string[];
  /** The group's table, the best team first. */
  table: Table;
}

/** Adds the last round to the table of the player's group, and puts the next pairs into `roundPairsArray`. */
export function visitGroup({ state, functions }: Pick<Rules, 'state' | 'functions'>): GroupVisit {
  const { roundPairsArray: pairs, groupTableArray: table, sortArray: sorted } = state;
  const isFirst = state.COMPETITION_ROUND === 0;
  state.temp = isFirst ? 0 : 1;
  let results: string[] = [];
  if (!isFirst) {
    functions.generateGroupResults('league');
    results = [0, 2].map((row) => `${numberAt(pairs, row, 1)}:${numberAt(pairs, row + 1, 1)}`);
  }
  pairs.resize(0, 3, 1);
  const schedule = state.GROUP_SCHEDULE.split(',').map(Number);
  const teamAt = (token: number) => numberAt(table, schedule[token] ?? 0);
  const shown = [0, 1, 2, 3].map((k) => {
    pairs.insertRow(0);
    pairs.set(teamAt(k + 4 * state.COMPETITION_ROUND), k);
    return teamAt(k + 4 * (state.COMPETITION_ROUND - state.temp));
  });
  copyTable(table, sorted);
  functions.Sort_Array();
  const ordered = new Table();
  copyTable(sorted, ordered);
  const isLast = state.COMPETITION_ROUND === state.GROUP_PHASE_FINAL_ROUND;
  if (isLast) {
    copyTable(sorted, table);
    functions['groupStageFinished-v2']();
  }
  return { isFirst, isLast, pairs: shown, results, table: ordered };
}
