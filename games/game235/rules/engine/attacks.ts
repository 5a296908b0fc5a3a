import { type Colour, forwardOf, otherOf, P4_BISHOP, P4_KING, P4_KNIGHT, P4_MOVES, P4_ROOK } from './board.ts';
import { codeOf, type EnState, squareOf } from './state.ts';

// `isRook` and `isBishop` are also true for a queen, which moves like both.
const isRook = (piece: number, colour: number) => (piece & 23) === (P4_ROOK | colour);
const isBishop = (piece: number, colour: number) => (piece & 27) === (P4_BISHOP | colour);
const isPawnOrKing = (piece: number, colour: number) => (piece & 23) === (2 | colour);

/** The first piece in this direction, or the edge of the board. */
function firstAlong(board: number[], from: number, step: number): number {
  let square = from + step;
  while (board[square] === 0) square += step;
  return board[square]!;
}

/**
 * Whether a king's way is safe for castling: none of the three squares from `first` on is attacked. `side` is −1 for
 * the queen's side and +1 for the king's side.
 */
export function p4_check_castling(
  board: number[],
  first: number,
  attacker: Colour,
  forward: number,
  side: number,
): 0 | 1 {
  const knight = P4_KNIGHT | attacker;
  for (let square = first; square < first + 3; square++) {
    if (isRook(firstAlong(board, square, forward), attacker)) return 0;
    for (const step of [forward - 1, forward + 1]) if (isBishop(firstAlong(board, square, step), attacker)) return 0;
    if (board[square + forward - 2] === knight || board[square + forward + 2] === knight) return 0;
  }
  for (let square = first + forward - 1; square <= first + forward + 3; square++)
    if (isPawnOrKing(board[square]!, attacker) || board[square + forward] === knight) return 0;
  const king = side < 0 ? first + 2 : first;
  return isRook(firstAlong(board, king, -side), attacker) ? 0 : 1;
}

function kingOf(list: number[], colour: Colour): number {
  for (let i = list.length - 1; i >= 0; i--) if (codeOf(list[i]!) === (P4_KING | colour)) return squareOf(list[i]!);
  return 0;
}

/** Whether this colour's king is attacked. */
export function p4_check_check({ board, lists }: EnState, colour: Colour): boolean {
  const king = kingOf(lists[colour], colour);
  const attacker = otherOf(colour);
  const forward = forwardOf(colour);
  const pawn = 2 | attacker;
  if (board[king + forward - 1] === pawn || board[king + forward + 1] === pawn) return true;
  for (const step of P4_MOVES[P4_KNIGHT]!) if (board[king + step] === (P4_KNIGHT | attacker)) return true;
  for (const step of P4_MOVES[P4_KING]!) if (board[king + step] === (P4_KING | attacker)) return true;
  for (const step of P4_MOVES[P4_BISHOP]!) if (isBishop(firstAlong(board, king, step), attacker)) return true;
  for (const step of P4_MOVES[P4_ROOK]!) if (isRook(firstAlong(board, king, step), attacker)) return true;
  return false;
}
