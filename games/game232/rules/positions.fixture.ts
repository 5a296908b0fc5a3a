import type { Checkers } from './checkers.ts';

/** Number of positions that can be reached by this many legal moves. */
export function positions(game: Checkers, plies: number): number {
  if (plies === 0) return 1;
  return game.getMovements().reduce((sum, move) => {
    const after = game.clone();
    after.makeMove(move);
    return sum + positions(after, plies - 1);
  }, 0);
}
