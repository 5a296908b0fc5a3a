import { p4_check_check } from './attacks.ts';
import { type Colour, otherOf, P4_EDGE, P4_KING, P4_PAWN, P4_QUEEN } from './board.ts';
import { type EnState, type PieceLists, packed, squareOf } from './state.ts';

/** Data for taking back a move. */
interface MoveRecord {
  /** The squares from and to, and the pieces that were on them. */
  s: number;
  e: number;
  S: number;
  E: number;
  /** The square that a pawn has jumped over in a double step, or 0. */
  ep: number;
  castles: number;
  /** The castling rook: its old square, its new square and its code. 0 without castling. */
  rs: number;
  re: number;
  rook: number;
  /** The square and the code of a pawn that was taken en passant. */
  ep_position: number;
  ep_taken: number;
  lists: PieceLists;
}

function without(list: number[], square: number, another = 0): number[] {
  const left: number[] = [];
  for (let i = 0; i < list.length; i++) {
    const at = squareOf(list[i]!);
    if (at !== square && at !== another) left.push(list[i]!);
  }
  return left;
}

/** The castling rights that a move ends: a king or rook leaves its first square, or a rook is taken in its corner. */
export function endedRights(from: number, to: number, colour: Colour): number {
  const home = from - 70 * colour;
  const corner = to + 70 * colour;
  let ended = 0;
  if (home === 25) ended |= 3 << (2 * colour);
  else if (home === 21) ended |= 1 << (2 * colour);
  else if (home === 28) ended |= 2 << (2 * colour);
  if (corner === 91) ended |= 4 >> (2 * colour);
  else if (corner === 98) ended |= 8 >> (2 * colour);
  return ended;
}

/** Makes a move. Only the board, the piece lists, the castling rights and the taken pieces are updated. */
export function p4_make_move(state: EnState, s: number, e: number, promotion: number = P4_QUEEN): MoveRecord {
  const { board, lists, castles, taken } = state;
  const S = board[s]!;
  const E = board[e]!;
  const colour = (S & 1) as Colour;
  let placed = S;
  let ep = 0;
  let ep_position = 0;
  let ep_taken = 0;
  let rs = 0;
  let re = 0;
  let rook = 0;
  board[s] = 0;
  if ((S & 14) === P4_PAWN) {
    if ((60 - e) ** 2 > 900) placed = (promotion & 14) | colour;
    else if ((s ^ e) & 1 && E === 0) {
      ep_position = e - 10 + 20 * colour;
      ep_taken = board[ep_position]!;
      board[ep_position] = 0;
    } else if ((s - e) ** 2 === 400) ep = (s + e) >> 1;
  } else if ((S & 14) === P4_KING && (s - e) ** 2 === 4) {
    rs = e < s ? s - 4 : s + 3;
    re = (s + e) >> 1;
    rook = board[rs]!;
    board[rs] = 0;
    board[re] = rook;
  }
  board[e] = placed;
  if (castles) state.castles = castles & ~endedRights(s, e, colour);

  const own = without(lists[colour], s, rs);
  own.push(packed(placed, e));
  if (rook) own.push(packed(rook, re));
  const lost = E ? e : ep_position;
  const theirs = lists[otherOf(colour)];
  const left = lost ? without(theirs, lost) : theirs;
  state.lists = colour ? [left, own] : [own, left];
  const captured = E || ep_taken;
  if (captured && captured !== P4_EDGE) taken[state.to_play].push(captured);
  return { s, e, S, E, ep, castles, rs, re, rook, ep_position, ep_taken, lists };
}

export function p4_unmake_move(state: EnState, move: MoveRecord): void {
  const { board } = state;
  if (move.ep_position) board[move.ep_position] = move.ep_taken;
  board[move.s] = move.S;
  board[move.e] = move.E;
  if (move.rs) {
    board[move.rs] = move.rook;
    board[move.re] = 0;
  }
  state.lists = move.lists;
  state.castles = move.castles;
  const captured = move.E || move.ep_taken;
  const taken = state.taken[state.to_play];
  if (captured && taken[taken.length - 1] === captured) taken.pop();
}

/** Whether a colour's king would be attacked after a move. */
export function check_check_move(
  state: EnState,
  colour: Colour,
  from: number,
  to: number,
  promotion: number = P4_QUEEN,
): boolean {
  const move = p4_make_move(state, from, to, promotion);
  const isAttacked = p4_check_check(state, colour);
  p4_unmake_move(state, move);
  return isAttacked;
}
