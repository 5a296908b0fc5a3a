import { atOnce } from '../../../../platform/thinker.ts';
import { p4_check_check } from './attacks.ts';
import { type Colour, otherOf } from './board.ts';
import { generate, MoveList } from './generate.ts';
import { check_check_move, p4_make_move, p4_unmake_move } from './make-move.ts';
import { p4_optimise_piece_list, p4_prepare } from './prepare.ts';
import type { EnState } from './state.ts';
import { P4_KING_VALUE, P4_MIN_SCORE, P4_WIN, P4_WIN_DECAY, P4_WIN_NOW } from './values.ts';

export type Found = [from: number, to: number, score: number];

/** The last ply: judged by what its moves score, whether they are legal or not. */
function judge(
  state: EnState,
  colour: Colour,
  score: number,
  from: number,
  to: number,
  alpha: number,
  beta: number,
  moves: MoveList,
): number {
  const move = p4_make_move(state, from, to);
  generate(state, colour, move.ep, -score, moves);
  const { scores } = moves;
  for (let i = moves.length - 1; i >= 0 && beta > alpha; i--) if (scores[i]! > alpha) alpha = scores[i]!;
  p4_unmake_move(state, move);
  return alpha;
}

/** A side without a move that isn't in check has a draw: how welcome that is depends on who is ahead. */
const isStalemate = (state: EnState, colour: Colour, best: number) =>
  best < -P4_WIN_NOW && !p4_check_check(state, colour);

/** The worth of a position after a move, for `colour`, who replies; `count` plies are tried before the last is judged. */
function* climb(
  state: EnState,
  count: number,
  colour: Colour,
  score: number,
  from: number,
  to: number,
  alpha: number,
  beta: number,
  lists: readonly MoveList[],
): Generator<void, number> {
  if (count === 0) return judge(state, colour, score, from, to, alpha, beta, lists[0]!);
  const move = p4_make_move(state, from, to);
  const moves = lists[count]!;
  generate(state, colour, move.ep, -score, moves);
  const other = otherOf(colour);
  for (let i = 0; i < moves.length; i++) {
    const gain = moves.scores[i]!;
    if (gain > P4_WIN) {
      alpha = P4_KING_VALUE;
      break;
    }
    const start = moves.from[i]!;
    const end = moves.to[i]!;
    const reply =
      count === 1
        ? judge(state, other, gain, start, end, -beta, -alpha, lists[0]!)
        : yield* climb(state, count - 1, other, gain, start, end, -beta, -alpha, lists);
    if (-reply > alpha) alpha = -reply;
    if (alpha >= beta) break;
  }
  if (isStalemate(state, colour, alpha)) alpha = state.stalemate_scores[colour];
  // A mate that is further off is worth less.
  if (alpha < -P4_WIN) alpha += P4_WIN_DECAY;
  p4_unmake_move(state, move);
  // Some thousand positions after the last time.
  if (count === 2) yield;
  return alpha;
}

const listsFor = (level: number) => Array.from({ length: level + 1 }, () => new MoveList());

export const p4_alphabeta_treeclimber = (
  state: EnState,
  count: number,
  colour: Colour,
  score: number,
  from: number,
  to: number,
  alpha: number,
  beta: number,
): number => atOnce(climb(state, count, colour, score, from, to, alpha, beta, listsFor(count)));

/** The best move for a colour, looking so many plies ahead. */
export function* findMove(
  state: EnState,
  level: number,
  colour: Colour = state.to_play,
  enpassant = state.enpassant,
): Generator<void, Found> {
  p4_prepare(state);
  p4_optimise_piece_list(state);
  const moves = new MoveList();
  generate(state, colour, enpassant, 0, moves);
  const lists = listsFor(Math.max(0, level));
  const other = otherOf(colour);
  let best: Found = [0, 0, P4_MIN_SCORE];
  for (let i = 0; i < moves.length; i++) {
    const score = moves.scores[i]!;
    const from = moves.from[i]!;
    const to = moves.to[i]!;
    if (level <= 0) {
      if (score > best[2] && !check_check_move(state, colour, from, to)) best = [from, to, score];
    } else if (score > P4_WIN) {
      console.log('XXX taking king! it should never come to this');
      return [from, to, P4_KING_VALUE];
    } else {
      const value = -(yield* climb(state, level - 1, other, score, from, to, P4_MIN_SCORE, -best[2], lists));
      if (value > best[2]) best = [from, to, value];
    }
  }
  if (isStalemate(state, colour, best[2])) best[2] = state.stalemate_scores[colour];
  return best;
}

export const p4_findmove = (state: EnState, level: number, colour?: Colour, enpassant?: number): Found =>
  atOnce(findMove(state, level, colour, enpassant));
