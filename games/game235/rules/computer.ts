import { p4_fen2state, p4_state2fen } from './engine/fen.ts';
import { type Found, findMove } from './engine/search.ts';
import type { EnState } from './engine/state.ts';

/** All that the computer needs to choose a move. This is plain data, because the search runs in the background. */
export interface Question {
  /** The position as text, with its counters. */
  fen: string;
  /** How often this position has been reached. */
  repetitions: number;
  /** The state of the game's random number generator. */
  rng: readonly number[];
  level: number;
}

export const questionOf = (state: EnState, level: number): Question => ({
  fen: p4_state2fen(state),
  repetitions: state.current_repetitions,
  rng: state.rng.slice(),
  level,
});

/** Finds the same move that `findmove` would find in the game itself. */
export function think({ fen, repetitions, rng, level }: Question): Generator<void, Found> {
  const state = p4_fen2state(fen);
  state.current_repetitions = repetitions;
  state.rng = rng.slice();
  return findMove(state, level);
}
