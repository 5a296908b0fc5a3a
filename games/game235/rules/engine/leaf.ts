import { type Colour, otherOf, P4_PAWN } from './board.ts';
import { generateApart, MoveList } from './generate.ts';
import { endedRights, p4_make_move, p4_unmake_move } from './make-move.ts';
import type { EnState } from './state.ts';
import { isPlain } from './threats.ts';
import { P4_MIN_SCORE } from './values.ts';

const captures = new MoveList();
const quiet = new MoveList();

/**
 * The highest score of a colour's moves, legal or not. If a capture scores at least `enough`, other moves aren't
 * checked.
 */
function bestScore(state: EnState, colour: Colour, enpassant: number, score: number, enough: number): number {
  generateApart(state, colour, enpassant, score, captures, quiet);
  let best = P4_MIN_SCORE;
  for (let i = 0; i < captures.length; i++) if (captures.scores[i]! > best) best = captures.scores[i]!;
  if (best >= enough) return best;
  for (let i = 0; i < quiet.length; i++) if (quiet.scores[i]! > best) best = quiet.scores[i]!;
  return best;
}

/**
 * Plays a move, and returns the value of the new position for `colour`, the side that replies. The search ends here, so
 * this is the highest score of the replies.
 */
export function judge(
  state: EnState,
  colour: Colour,
  score: number,
  from: number,
  to: number,
  alpha: number,
  beta: number,
): number {
  const { board, castles } = state;
  let best: number;
  if (isPlain(board, from, to)) {
    // This is faster than `p4_make_move`, because it doesn't update the piece lists.
    const piece = board[from]!;
    const taken = board[to]!;
    board[to] = piece;
    board[from] = 0;
    if (castles) state.castles = castles & ~endedRights(from, to, otherOf(colour));
    const passed = (piece & 14) === P4_PAWN && Math.abs(from - to) === 20 ? (from + to) >> 1 : 0;
    best = bestScore(state, colour, passed, -score, beta);
    state.castles = castles;
    board[from] = piece;
    board[to] = taken;
  } else {
    const move = p4_make_move(state, from, to);
    best = bestScore(state, colour, move.ep, -score, beta);
    p4_unmake_move(state, move);
  }
  return Math.max(best, alpha);
}
