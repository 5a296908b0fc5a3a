import { type Colour, P4_EDGE, p4_zero_array, SQUARES } from './board.ts';
import type { Engine } from './engine.ts';
import type { MoveResult } from './play.ts';
import { p4_random_seed } from './random.ts';
import type { Found } from './search.ts';

/** Piece lists store code and square as one number, so that a search needn't create an object for each piece. */
export const packed = (code: number, square: number) => (code << 7) | square;
export const codeOf = (piece: number) => piece >> 7;
export const squareOf = (piece: number) => piece & 127;

export type PieceLists = [white: number[], black: number[]];

/** A played move: from, to, and the piece that a pawn becomes on its last rank. */
type Played = [from: number, to: number, promotion: number];

/** A position, and the game that led to it. */
export class EnState {
  board = p4_zero_array().fill(P4_EDGE);
  to_play: Colour = 0;
  /** Castling rights as bits: 1 and 2 for white's queen side and king side, 4 and 8 for black's. */
  castles = 0;
  /** The square that a pawn has just jumped over in a double step, or 0. */
  enpassant = 0;
  /** Plies since the last capture or pawn move. */
  draw_timeout = 0;
  moveno = 0;
  history: Played[] = [];
  beginning = '';
  position_counts: Record<string, number> = {};
  current_repetitions = 0;
  taken: [white: number[], black: number[]] = [[], []];
  /** Pieces in reverse order of move generation, which begins with the last one. */
  lists: PieceLists = [[], []];

  // Values of pieces and squares in this position. `p4_prepare` calculates them.
  prepared = false;
  values: [white: number[], black: number[]] = [[], []];
  weights = Array.from({ length: 14 }, () => new Int32Array(120));
  best_pieces: [white: number, black: number] = [0, 0];
  stalemate_scores: [white: number, black: number] = [0, 0];
  rng: number[] = [];

  static engine: Engine;
  readonly engine = EnState.engine;

  constructor(seed = Date.now()) {
    for (const square of SQUARES) this.board[square] = 0;
    p4_random_seed(this, seed);
  }

  move(from: number, to: number, promotion?: number): MoveResult {
    return this.engine.p4_move(this, from, to, promotion);
  }
  findmove(level: number): Found {
    return this.engine.p4_findmove(this, level);
  }
  jump_to_moveno(ply: number): void {
    this.engine.p4_jump_to_moveno(this, ply);
  }
  treeclimber(...asked: Parameters<Engine['p4_alphabeta_treeclimber']>): number {
    return this.engine.p4_alphabeta_treeclimber(...asked);
  }

  /** The piece lists as pairs of code and square. */
  get pieces(): [white: [number, number][], black: [number, number][]] {
    const pairs = (list: number[]) => list.map((piece): [number, number] => [codeOf(piece), squareOf(piece)]);
    return [pairs(this.lists[0]), pairs(this.lists[1])];
  }
}
