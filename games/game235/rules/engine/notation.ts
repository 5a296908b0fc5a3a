import { P4_ENCODE_LUT, P4_KING, P4_PAWN, p4_stringify_point } from './board.ts';
import { P4_MOVE_FLAG_CAPTURE, P4_MOVE_FLAG_CHECK, P4_MOVE_FLAG_MATE } from './flags.ts';
import type { EnState } from './state.ts';

/** The file or rank of the piece, or both, if another piece of the same kind could move to the same square. */
function whichOne({ board }: EnState, from: number, to: number, code: number, moves: readonly number[][]): string {
  const rivals = moves.filter(([, start, end]) => end === to && start !== from && board[start!] === code);
  if (rivals.length === 0) return '';
  const [file = '', rank = ''] = p4_stringify_point(from);
  const sharesFile = rivals.some(([, start]) => start! % 10 === from % 10);
  const sharesRank = rivals.some(([, start]) => Math.floor(start! / 10) === Math.floor(from / 10));
  return (sharesRank || !sharesFile ? file : '') + (sharesFile ? rank : '');
}

/** A played move in algebraic notation. `moves` are the moves that were generated for the same side before it. */
export function p4_move2string(
  state: EnState,
  from: number,
  to: number,
  code: number,
  promotion: number,
  flags: number,
  moves: readonly number[][],
): string {
  const target = p4_stringify_point(to);
  const takes = flags & P4_MOVE_FLAG_CAPTURE ? 'x' : '';
  const letter = P4_ENCODE_LUT[code]!;
  let text: string;
  if ((code & 14) === P4_PAWN) {
    text = (takes && p4_stringify_point(from)[0] + takes) + target;
    if (to < 30 || to > 90) text += `=${P4_ENCODE_LUT[promotion]}`;
  } else if ((code & 14) === P4_KING && Math.abs(from - to) === 2) text = to < from ? 'O-O-O' : 'O-O';
  else text = letter + whichOne(state, from, to, code, moves) + takes + target;
  const isCheck = flags & P4_MOVE_FLAG_CHECK;
  if (flags & P4_MOVE_FLAG_MATE) return text + (isCheck ? '#' : ' stalemate');
  return text + (isCheck ? '+' : '');
}
