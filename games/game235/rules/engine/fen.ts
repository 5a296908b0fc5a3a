import { type Colour, FEN_LETTERS, P4_PIECE_LUT, p4_destringify_point, p4_stringify_point, SQUARES } from './board.ts';
import { EnState } from './state.ts';

export const P4_INITIAL_BOARD = 'rnbqkbnr/pppppppp/8/8/8/8/PPPPPPPP/RNBQKBNR w KQkq - 1 1';
export const P4_INITIAL_BOARD_BLACK_MOVE = 'rnbqkbnr/pppppppp/8/8/8/8/PPPPPPPP/RNBQKBNR b KQkq - 1 1';

/** Castling rights in the order of the notation, with the square and the code of king and rook. */
const RIGHTS = [
  { letter: 'K', bit: 2, king: [25, 10], rook: [28, 4] },
  { letter: 'Q', bit: 1, king: [25, 10], rook: [21, 4] },
  { letter: 'k', bit: 8, king: [95, 11], rook: [98, 5] },
  { letter: 'q', bit: 4, king: [95, 11], rook: [91, 5] },
] as const;

function readBoard(board: number[], placement: string): void {
  let row = 9;
  let column = 1;
  for (const sign of placement) {
    if (sign === '/') {
      column = 1;
      if (--row < 2) return;
    } else if (sign in P4_PIECE_LUT) {
      if (column < 9) board[10 * row + column++] = P4_PIECE_LUT[sign]!;
    } else {
      const end = Math.min(column + (parseInt(sign, 10) || 0), 9);
      while (column < end) board[10 * row + column++] = 0;
    }
  }
}

function readCastles(board: number[], field: string): number {
  let castles = 0;
  for (const { letter, bit, king, rook } of RIGHTS) {
    if (!field.includes(letter)) continue;
    if (board[king[0]] === king[1] && board[rook[0]] === rook[1]) castles |= bit;
    else console.log(`FEN claims castle state ${field} but pieces are not in place for ${letter}`);
  }
  return castles;
}

/** Estimates the number of full moves before a position whose text doesn't contain this number. */
function guessMove(board: number[], castling: string): number {
  const pieces = SQUARES.filter((square) => board[square]! > 0).length;
  let borders = 0;
  for (const square of SQUARES)
    for (const next of [square + 1, square + 10]) {
      const isInside = next < 100 && next % 10 > 0 && next % 10 < 9;
      if (isInside && board[square]! > 0 !== board[next]! > 0) borders++;
    }
  return Math.max(1, Math.trunc(1.3 * (32 - pieces) + 1.5 * (4 - castling.length) + (borders - 16) / 5));
}

/** Reads a position in Forsyth–Edwards Notation. */
export function p4_fen2state(fen: string, state = new EnState()): EnState {
  const [placement = '', side = '', castling = '-', passed = '-', clock = '0', move = ''] = fen.split(' ');
  const { board } = state;
  readBoard(board, placement);
  state.to_play = (side.toLowerCase() === 'b' ? 1 : 0) as Colour;
  state.castles = readCastles(board, castling);
  state.enpassant = (passed !== '-' && p4_destringify_point(passed)) || 0;
  state.draw_timeout = parseInt(clock, 10) || 0;
  const full = parseInt(move, 10) || guessMove(board, castling);
  state.moveno = 2 * (full - 1) + state.to_play;
  state.history = [];
  state.beginning = fen;
  state.position_counts = {};
  state.current_repetitions = 0;
  state.prepared = false;
  return state;
}

/** Writes a position in this notation. The reduced form has no counters, so a repeated position gives the same text. */
export function p4_state2fen(state: EnState, reduced = false): string {
  const rows: string[] = [];
  for (let row = 9; row >= 2; row--) {
    let text = '';
    let empty = 0;
    for (let column = 1; column <= 8; column++) {
      const piece = state.board[10 * row + column]!;
      if (!piece) empty++;
      else {
        text += (empty || '') + FEN_LETTERS[piece]!;
        empty = 0;
      }
    }
    rows.push(text + (empty || ''));
  }
  const rights = RIGHTS.filter(({ bit }) => state.castles & bit).map(({ letter }) => letter);
  const passed = state.enpassant ? p4_stringify_point(state.enpassant) : '-';
  const text = `${rows.join('/')} ${state.to_play ? 'b' : 'w'} ${rights.join('') || '-'} ${passed}`;
  return reduced ? text : `${text} ${state.draw_timeout} ${1 + (state.moveno >> 1)}`;
}

export const p4_new_game = (blackFirst = false): EnState =>
  p4_fen2state(blackFirst ? P4_INITIAL_BOARD_BLACK_MOVE : P4_INITIAL_BOARD);
