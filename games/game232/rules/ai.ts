import type { Random } from '../../../platform/random.ts';
import { atOnce } from '../../../platform/thinker.ts';
import type { Checkers } from './checkers.ts';
import { Memory } from './memory.ts';
import type { Move } from './move.ts';

/** Number of positions that the search visits between two pauses. */
const PAUSE_EVERY = 500;

/** The computer opponent. Its search depth is the level that the player has chosen. */
export class AI {
  private transpositionTable = new Memory();
  private tried = 0;

  constructor(private readonly random: Random) {}

  /**
   * Finds the best move, or null if no move is possible. The search writes into `position`, so pass a copy of the game.
   */
  *think(position: Checkers, depth: number): Generator<void, Move | null> {
    const moves = position.getMovements();
    if (moves.length < 2 || depth <= 0) return moves[0] ?? null;
    this.transpositionTable = new Memory();
    yield* this.search(position, depth, -30_000, 30_000);
    return position.bestMove;
  }

  getBestMove(position: Checkers, depth: number): Move | null {
    return atOnce(this.think(position, depth));
  }

  /** The value of a position for the side to move. Its best move is then in `position.bestMove`. */
  alphaBeta(position: Checkers, depth: number, alpha: number, beta: number): number {
    // The table of an earlier search knows the position's value, but not its best move.
    this.transpositionTable = new Memory();
    if (depth > 0) return atOnce(this.search(position, depth, alpha, beta));
    position.bestMove = position.getMovements()[0] ?? null;
    return this.judge(position);
  }

  private *search(position: Checkers, depth: number, alpha: number, beta: number): Generator<void, number> {
    const known = this.transpositionTable.recall(position, depth);
    if (known !== null) return known;
    const moves = position.getMovements();
    if (moves.length === 0) return position.evaluateState(depth, this.random);
    if (++this.tried % PAUSE_EVERY === 0) yield;
    position.bestMove = null;
    for (let i = moves.length - 1; i >= 0; i--) {
      const move = moves[i]!;
      position.bestMove ??= move;
      const after = position.clone();
      after.makeMove(move);
      const value = -(depth > 1 ? yield* this.search(after, depth - 1, -beta, -alpha) : this.judge(after));
      if (value > alpha) {
        alpha = value;
        position.bestMove = move;
      }
      if (beta <= alpha) break;
    }
    this.transpositionTable.keep(position, depth, alpha);
    return alpha;
  }

  /** The value of a position at the end of the search, from the transposition table or by evaluation. */
  private judge(position: Checkers): number {
    return this.transpositionTable.recall(position, 0) ?? position.evaluateState(0, this.random);
  }
}
