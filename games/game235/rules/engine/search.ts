import { atOnce } from '../../../../platform/thinker.ts';
import { p4_check_check } from './attacks.ts';
import { type Colour, otherOf, P4_PAWN } from './board.ts';
import { generate, generateApart, MoveList } from './generate.ts';
import { check_check_move, endedRights, p4_make_move, p4_unmake_move } from './make-move.ts';
import { p4_optimise_piece_list, p4_prepare } from './prepare.ts';
import type { EnState } from './state.ts';
import { findThreats, isAnswered, isPlain } from './threats.ts';
import { P4_KING_VALUE, P4_MIN_SCORE, P4_WIN, P4_WIN_DECAY, P4_WIN_NOW } from './values.ts';

export type Found = [from: number, to: number, score: number];

const captures = new MoveList();
const quiet = new MoveList();

/** The most that a colour's moves score, whether they are legal or not; any score from `enough` on will do. */
function bestScore(state: EnState, colour: Colour, enpassant: number, score: number, enough: number): number {
  generateApart(state, colour, enpassant, score, captures, quiet);
  let best = P4_MIN_SCORE;
  for (let i = 0; i < captures.length; i++) if (captures.scores[i]! > best) best = captures.scores[i]!;
  if (best >= enough) return best;
  for (let i = 0; i < quiet.length; i++) if (quiet.scores[i]! > best) best = quiet.scores[i]!;
  return best;
}

/** The worth of a position after a move, for `colour`: the last ply, of which only the scores count. */
function judge(state: EnState, colour: Colour, score: number, from: number, to: number, alpha: number, beta: number) {
  const { board, castles } = state;
  let best: number;
  if (isPlain(board, from, to)) {
    // The lists of pieces can stay as they are.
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

/** A side without a move that isn't in check has a draw: how welcome that is depends on who is ahead. */
const isStalemate = (state: EnState, colour: Colour, best: number) =>
  best < -P4_WIN_NOW && !p4_check_check(state, colour);

/** What follows once all moves of a position have been tried. */
function conclude(state: EnState, colour: Colour, best: number): number {
  const alpha = isStalemate(state, colour, best) ? state.stalemate_scores[colour] : best;
  // A mate that is further off is worth less.
  return alpha < -P4_WIN ? alpha + P4_WIN_DECAY : alpha;
}

/** `climb` for the last ply but one: nearly all of the search's time is spent here. */
function climbLast(
  state: EnState,
  colour: Colour,
  score: number,
  from: number,
  to: number,
  alpha: number,
  beta: number,
  lists: readonly MoveList[],
): number {
  const move = p4_make_move(state, from, to);
  const moves = lists[1]!;
  generate(state, colour, move.ep, -score, moves);
  const other = otherOf(colour);
  const threats = findThreats(state, other);
  for (let i = 0; i < moves.length; i++) {
    const gain = moves.scores[i]!;
    if (gain > P4_WIN) {
      alpha = P4_KING_VALUE;
      break;
    }
    const start = moves.from[i]!;
    const end = moves.to[i]!;
    if (isAnswered(threats, state.board, start, end, gain - alpha)) continue;
    const reply = judge(state, other, gain, start, end, -beta, -alpha);
    if (-reply > alpha) alpha = -reply;
    if (alpha >= beta) break;
  }
  alpha = conclude(state, colour, alpha);
  p4_unmake_move(state, move);
  return alpha;
}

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
  if (count === 0) return judge(state, colour, score, from, to, alpha, beta);
  if (count === 1) return climbLast(state, colour, score, from, to, alpha, beta, lists);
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
      count === 2
        ? climbLast(state, other, gain, start, end, -beta, -alpha, lists)
        : yield* climb(state, count - 1, other, gain, start, end, -beta, -alpha, lists);
    if (-reply > alpha) alpha = -reply;
    if (alpha >= beta) break;
  }
  alpha = conclude(state, colour, alpha);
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
