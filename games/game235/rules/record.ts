import { P4_BISHOP, P4_KING, P4_KNIGHT, P4_QUEEN, P4_ROOK } from './engine/board.ts';
import { p4_fen2state } from './engine/fen.ts';
import type { EnState } from './engine/state.ts';

/** A stored game: its first position, its moves, and the ply at which it ends. Without `moveno`, all moves count. */
export interface GameRecord {
  beginning: string;
  history: readonly unknown[];
  moveno?: unknown;
}

const PROMOTIONS = [P4_ROOK, P4_KNIGHT, P4_BISHOP, P4_QUEEN];

/** Whether a position has exactly one king on each side. */
export function isPosition(fen: unknown): boolean {
  if (typeof fen !== 'string') return false;
  const { board } = p4_fen2state(fen);
  return [P4_KING, P4_KING | 1].every((king) => board.filter((piece) => piece === king).length === 1);
}

/** Plays the moves of a stored game again, up to the first illegal one. */
export function replay({ beginning, history, moveno }: GameRecord): EnState {
  const state = p4_fen2state(beginning);
  const end = typeof moveno === 'number' ? moveno : Number.POSITIVE_INFINITY;
  for (const entry of history) {
    if (state.moveno >= end || !Array.isArray(entry)) break;
    const [from, to, named] = entry;
    const promotion = named ?? P4_QUEEN;
    if (!PROMOTIONS.includes(promotion) || !state.move(from, to, promotion).ok) break;
  }
  return state;
}
