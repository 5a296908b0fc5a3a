/*
 * Joins the separate groups of rules into one `Rules` object around a single shared state. Each
 * part receives that object and calls functions of the other parts through it.
 */
import type { Random } from '../../../../platform/random.ts';
import type { TextStore } from '../../../../platform/storage.ts';
import { groupTable } from './group-table.ts';
import { History, historyFunctions } from './history.ts';
import type { Library, Rules } from './library.ts';
import { matchResults } from './match-result.ts';
import { order } from './order.ts';
import { qualification } from './qualification.ts';
import { schedule } from './schedule.ts';
import type { CupState } from './state.ts';

export interface RulesOptions {
  random: Random;
  store: TextStore;
  /** Number of counters in the player's history. */
  counters: number;
  /**
   * If true, a player with `SKIP_GROUPS` set to 'yes' goes through even from a low place in the
   * group.
   */
  skipsGroups: boolean;
}

/** All rules of a cup, except those for the matches that the player plays. */
export function cupRules(state: CupState, { random, store, counters, skipsGroups }: RulesOptions): Rules {
  // Still empty when the parts receive it. It must be filled in place, because they keep this very
  // object.
  const functions = {} as Library;
  const rules: Rules = { state, functions, random, skipsGroups };
  const parts = [matchResults, groupTable, order, schedule, qualification].map((part) => part(rules));
  return Object.assign(rules, {
    functions: Object.assign(functions, ...parts, historyFunctions(state, new History(store, state, counters)), {
      // Puts a comma after a digit if the digits up to the end form groups of three: 12345 becomes
      // 12,345.
      thsndSeparator: (value: number | string) => String(value).replace(/\d(?=(\d{3})+$)/g, '$&,'),
    }),
  });
}
