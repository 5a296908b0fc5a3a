import type { Cup } from './cup.ts';
import { counted } from './rules/history.ts';

// Counters in the history of the football cups: matches, the most points in a cup, then the cups won in each league.

const TOP = 1;
const CUPS = 2;

export const topPoints = ({ state }: Pick<Cup, 'state'>): number => counted(state.history, TOP);

/** Stores the result of a cup. */
export function endFootballCup(cup: Pick<Cup, 'state' | 'functions'>, won: boolean): void {
  const { state, functions } = cup;
  const total = Math.round(Number(state.totalPointsInTheCup)) || 0;
  // Adding 0 reads the stored history again, because another window may have stored more points.
  functions.updateHistory(TOP, 0, 'add');
  if (total > topPoints(cup)) functions.updateHistory(TOP, total, 'set');
  if (won) functions.updateHistory(CUPS + state.leagueNum, 1, 'add');
}
