import { p4_check_castling } from './attacks.ts';
import { type Colour, forwardOf, otherOf, P4_KING, P4_MOVES, P4_PAWN } from './board.ts';
import { codeOf, type EnState, squareOf } from './state.ts';

/** Size of a list of moves. No position has more moves. */
const MOST = 256;

/** Generated moves, stored in columns. A search uses the same lists again and again. */
export class MoveList {
  length = 0;
  readonly scores = new Int32Array(MOST);
  readonly from = new Uint8Array(MOST);
  readonly to = new Uint8Array(MOST);

  add(score: number, from: number, to: number): void {
    const i = this.length++;
    this.scores[i] = score;
    this.from[i] = from;
    this.to[i] = to;
  }

  append(list: MoveList): void {
    for (let i = 0; i < list.length; i++) this.add(list.scores[i]!, list.from[i]!, list.to[i]!);
  }
}

const quiet = new MoveList();

/**
 * Lists the moves of a colour, captures first. Some of them may leave the own king in check. `score` is the value of
 * the position for this colour, and the score of each move is the value after it.
 */
export function generate(state: EnState, colour: Colour, enpassant: number, score: number, moves: MoveList): void {
  generateApart(state, colour, enpassant, score, moves, quiet);
  moves.append(quiet);
}

/**
 * Lists captures and other moves separately. It skips pieces that `judge` has taken off the board, but not out of the
 * piece lists.
 */
export function generateApart(
  state: EnState,
  colour: Colour,
  enpassant: number,
  score: number,
  moves: MoveList,
  quiet: MoveList,
): void {
  const { board, weights, lists, castles } = state;
  const list = lists[colour];
  const other = otherOf(colour);
  const forward = forwardOf(colour);
  const values = state.values[other];
  const still = values[0]!;
  moves.length = 0;
  quiet.length = 0;
  for (let i = list.length - 1; i >= 0; i--) {
    const code = codeOf(list[i]!);
    const from = squareOf(list[i]!);
    if (board[from] !== code) continue;
    const weight = weights[code]!;
    const base = score - weight[from]!;
    const kind = code & 14;
    if (kind === P4_PAWN) {
      const next = from + forward;
      if (board[next] === 0) {
        quiet.add(base + weight[next]!, from, next);
        const far = next + forward;
        // True only for a pawn on its first square.
        if (from * (120 - from) < 3200 && board[far] === 0) quiet.add(base + weight[far]!, from, far);
      }
      for (let to = next - 1; to <= next + 1; to += 2) {
        const met = board[to]!;
        if (met && (met & 17) === other) moves.add(base + values[met]! + weight[to]! + weights[met]![to]!, from, to);
      }
      continue;
    }
    const steps = P4_MOVES[kind]!;
    const slides = (kind & 2) === 0;
    for (let s = 0; s < steps.length; s++) {
      const step = steps[s]!;
      let to = from + step;
      while (board[to] === 0) {
        quiet.add(base + still + weight[to]!, from, to);
        if (!slides) break;
        to += step;
      }
      const met = board[to]!;
      if (met && (met & 17) === other) moves.add(base + values[met]! + weight[to]! + weights[met]![to]!, from, to);
    }
    if (kind === P4_KING) {
      const rights = (castles >> (2 * colour)) & 3;
      if (rights & 1 && !board[from - 1] && !board[from - 2] && !board[from - 3])
        if (p4_check_castling(board, from - 2, other, forward, -1)) quiet.add(base + 12, from, from - 2);
      if (rights & 2 && !board[from + 1] && !board[from + 2])
        if (p4_check_castling(board, from, other, forward, 1)) quiet.add(base + 13, from, from + 2);
    }
  }
  if (enpassant) {
    const pawn = P4_PAWN | colour;
    const weight = weights[pawn]!;
    const passed = enpassant - forward;
    const gain = weight[enpassant]! + values[P4_PAWN]! + weights[P4_PAWN | other]![passed]!;
    for (let from = passed - 1; from <= passed + 1; from += 2)
      if (board[from] === pawn) moves.add(score - weight[from]! + gain, from, enpassant);
  }
}

const shared = new MoveList();

/** The moves of `generate` as a list of [score, from, to]. */
export function p4_parse(state: EnState, colour: Colour, enpassant: number, score: number): [number, number, number][] {
  generate(state, colour, enpassant, score, shared);
  const { scores, from, to, length } = shared;
  return Array.from({ length }, (_, i) => [scores[i]!, from[i]!, to[i]!]);
}
