import type { Random } from '../../../platform/random.ts';
import { atOnce } from '../../../platform/thinker.ts';
import type { Checkers } from './checkers.ts';
import { QUEEN } from './game.ts';
import type { Move } from './move.ts';

interface Entry {
  depth: number;
  alpha: number;
  bestMove: Move | null;
}

/** Names a position as briefly as it goes: four cells a sign. */
function keyOf({ turn, pieces }: Checkers): string {
  let key = String.fromCharCode(turn);
  for (let row = 0; row < 64; row += 8) {
    let sign = 0;
    for (let x = (row >> 3) & 1; x < 8; x += 2) sign = sign * 5 + pieces[row + x]! + QUEEN;
    key += String.fromCharCode(sign);
  }
  return key;
}

/** Positions tried between two pauses. */
const PAUSE_EVERY = 500;

/** The computer: it looks so many moves ahead as the player's level says. */
export class AI {
  private transpositionTable = new Map<string, Entry>();
  private tried = 0;

  constructor(private readonly random: Random) {}

  /** The move to play; none for a side that can't move. The position is the search's own. */
  *think(position: Checkers, depth: number): Generator<void, Move | null> {
    const moves = position.getMovements();
    if (moves.length < 2) return moves[0] ?? null;
    yield* this.search(position, depth, -30_000, 30_000);
    this.transpositionTable = new Map();
    return position.bestMove;
  }

  getBestMove(position: Checkers, depth: number): Move | null {
    return atOnce(this.think(position, depth));
  }

  private *search(position: Checkers, depth: number, alpha: number, beta: number): Generator<void, number> {
    const key = keyOf(position);
    const known = this.transpositionTable.get(key);
    if (known && known.depth >= depth) {
      position.bestMove = known.bestMove;
      return known.alpha;
    }
    const moves = position.getMovements();
    position.bestMove = moves[0] ?? null;
    if (depth <= 0 || moves.length === 0) return position.evaluateState(depth, this.random);
    if (++this.tried % PAUSE_EVERY === 0) yield;
    position.bestMove = null;
    for (let i = moves.length - 1; i >= 0; i--) {
      const move = moves[i]!;
      position.bestMove ??= move;
      const after = position.clone();
      after.makeMove(move);
      const value = -(yield* this.search(after, depth - 1, -beta, -alpha));
      if (value > alpha) {
        alpha = value;
        position.bestMove = move;
      }
      if (beta <= alpha) break;
    }
    this.transpositionTable.set(key, { depth, alpha, bestMove: position.bestMove });
    return alpha;
  }
}
