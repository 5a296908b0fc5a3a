import { P4_BISHOP, P4_KING, P4_KNIGHT, P4_QUEEN, P4_ROOK } from './engine/board.ts';
import { p4_fen2state } from './engine/fen.ts';
import type { EnState } from './engine/state.ts';

/** A stored game: where it began, its moves, and up to which ply they count; all of them where it doesn't say. */
export interface GameRecord {
  beginning: string;
  history: readonly unknown[];
  moveno?: unknown;
}

const PROMOTIONS = [P4_ROOK, P4_KNIGHT, P4_BISHOP, P4_QUEEN];

/** Each side has its king: without one there is no game. */
export function isPosition(fen: unknown): boolean {
  if (typeof fen !== 'string') return false;
  const { board } = p4_fen2state(fen);
  return [P4_KING, P4_KING | 1].every((king) => board.filter((piece) => piece === king).length === 1);
}

/** Plays a stored game again, as far as its moves go by the rules. */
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
