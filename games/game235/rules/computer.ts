import { p4_fen2state, p4_state2fen } from './engine/fen.ts';
import { type Found, findMove } from './engine/search.ts';
import type { EnState } from './engine/state.ts';

/** All that the computer must know to choose a move, as plain data: it may think in another place. */
export interface Question {
  /** The position with its counters. */
  fen: string;
  /** How often it has been reached. */
  repetitions: number;
  /** Where the game's chance stands. */
  rng: readonly number[];
  level: number;
}

export const questionOf = (state: EnState, level: number): Question => ({
  fen: p4_state2fen(state),
  repetitions: state.current_repetitions,
  rng: state.rng.slice(),
  level,
});

/** Finds what `findmove` would find on the game's own record. */
export function think({ fen, repetitions, rng, level }: Question): Generator<void, Found> {
  const state = p4_fen2state(fen);
  state.current_repetitions = repetitions;
  state.rng = rng.slice();
  return findMove(state, level);
}
