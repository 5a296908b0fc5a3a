import type { Random } from '../../../platform/random.ts';
import { atOnce } from '../../../platform/thinker.ts';
import type { Checkers } from './checkers.ts';
import { Memory } from './memory.ts';
import type { Move } from './move.ts';

/** Positions tried between two pauses. */
const PAUSE_EVERY = 500;

/** The computer: it looks this many moves ahead as the player's level says. */
export class AI {
  private transpositionTable = new Memory();
  private tried = 0;

  constructor(private readonly random: Random) {}

  /** The move to play; none for a side that can't move. The position is the search's own. */
  *think(position: Checkers, depth: number): Generator<void, Move | null> {
    const moves = position.getMovements();
    if (moves.length < 2 || depth <= 0) return moves[0] ?? null;
    yield* this.search(position, depth, -30_000, 30_000);
    this.transpositionTable = new Memory();
    return position.bestMove;
  }

  getBestMove(position: Checkers, depth: number): Move | null {
    return atOnce(this.think(position, depth));
  }

  /** What a position is worth for the side to move; what that should play is left in its `bestMove`. */
  alphaBeta(position: Checkers, depth: number, alpha: number, beta: number): number {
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

  /** A position beyond which it doesn't look, unless it has done so before. */
  private judge(position: Checkers): number {
    return this.transpositionTable.recall(position, 0) ?? position.evaluateState(0, this.random);
  }
}
