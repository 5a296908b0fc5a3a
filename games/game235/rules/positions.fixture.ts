import { P4_QUEEN } from './engine/board.ts';
import { p4_parse } from './engine/generate.ts';
import { check_check_move, p4_make_move, p4_unmake_move } from './engine/make-move.ts';
import type { EnState } from './engine/state.ts';

/** Number of positions that can be reached by this many legal plies. The four promotions count separately. */
export function positions(state: EnState, plies: number): number {
  if (plies === 0) return 1;
  const colour = state.to_play;
  let count = 0;
  for (const [, from, to] of p4_parse(state, colour, state.enpassant, 0)) {
    const isPromotion = (state.board[from]! & 14) === 2 && (to < 30 || to > 90);
    for (const promotion of isPromotion ? [4, 6, 8, 12] : [P4_QUEEN]) {
      if (check_check_move(state, colour, from, to, promotion)) continue;
      const { enpassant } = state;
      const move = p4_make_move(state, from, to, promotion);
      state.enpassant = move.ep;
      state.to_play = (1 - colour) as 0 | 1;
      count += positions(state, plies - 1);
      state.enpassant = enpassant;
      state.to_play = colour;
      p4_unmake_move(state, move);
    }
  }
  return count;
}
