import type { HoopsCup } from '../world.ts';
import { COINS_A_POINT } from './purse.ts';

/** Positions of the counters in the player's history. */
export const COUNTERS = { matches: 0, wins: 1, draws: 2, losses: 3, scored: 4, conceded: 5, cups: 6, teams: 7 };
const BEST = 'bestResultEver';

export const bestResult = ({ store }: Pick<HoopsCup, 'store'>): number => Math.max(0, Number(store.read(BEST)) || 0);

/** Stores the number of the next round: its row in `phrasesArray`, or 0 in the groups. */
export function beginRound({ state, store }: Pick<HoopsCup, 'state' | 'store'>): void {
  state.roundNum = Math.max(0, state.COMPETITION_ROUND - state.GROUP_PHASE_FINAL_ROUND + 1);
  store.write('roundNum', String(state.roundNum));
}

/** Counts a finished match in the history, the coins, and the score of the cup. Later rounds give a higher score. */
export function countMatch(cup: Pick<HoopsCup, 'state' | 'functions' | 'store' | 'purse'>): { coins: number } {
  const { state, functions, store, purse } = cup;
  const { tempResultPlayer: mine, tempResultCPU: theirs, COMPETITION_ROUND: round } = state;
  const add = (counter: number, value: number) => functions.updateHistory(counter, value, 'add');
  add(COUNTERS.matches, 1);
  add(mine > theirs ? COUNTERS.wins : mine < theirs ? COUNTERS.losses : COUNTERS.draws, 1);
  add(COUNTERS.scored, mine);
  add(COUNTERS.conceded, theirs);
  state.pointsInThisGame = (round + 1) * (mine + Math.max(0, mine - theirs));
  state.totalPointsInTheCup += state.pointsInThisGame;
  if (state.totalPointsInTheCup > bestResult(cup)) store.write(BEST, String(state.totalPointsInTheCup));
  const coins = mine * COINS_A_POINT;
  purse.earn(coins);
  return { coins };
}
