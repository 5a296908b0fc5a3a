import { atOnce } from '../../../../platform/thinker.ts';
import { p4_check_check } from './attacks.ts';
import { type Colour, otherOf, P4_KING, P4_PAWN } from './board.ts';
import { generate, MoveList } from './generate.ts';
import { judge } from './leaf.ts';
import { check_check_move, p4_make_move, p4_unmake_move } from './make-move.ts';
import { Memory } from './memory.ts';
import { p4_optimise_piece_list, p4_prepare } from './prepare.ts';
import { codeOf, type EnState } from './state.ts';
import { findThreats, isAnswered } from './threats.ts';
import { isDecided, P4_KING_VALUE, P4_MIN_SCORE, P4_WIN, P4_WIN_DECAY, P4_WIN_NOW } from './values.ts';

export type Found = [from: number, to: number, score: number];

/** A search under way. Without a memory it tries all moves in the order in which they are generated. */
class Search {
  /** Moves by the plies that are left. */
  readonly lists: readonly MoveList[];

  constructor(
    readonly state: EnState,
    level: number,
    readonly memory: Memory | null = null,
  ) {
    this.lists = Array.from({ length: level + 1 }, () => new MoveList());
  }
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

/** `climb` for the last ply but one, where nearly all time is spent. */
function climbLast(
  { state, lists, memory }: Search,
  colour: Colour,
  score: number,
  from: number,
  to: number,
  alpha: number,
  beta: number,
): number {
  const move = p4_make_move(state, from, to);
  const known = memory ? memory.recall(state, colour, move.ep, 1, score, alpha, beta) : null;
  if (known !== null) {
    p4_unmake_move(state, move);
    return known;
  }
  const moves = lists[1]!;
  generate(state, colour, move.ep, -score, moves);
  const other = otherOf(colour);
  const threats = findThreats(state, other);
  let best = alpha;
  for (let i = 0; i < moves.length && best < beta; i++) {
    const gain = moves.scores[i]!;
    if (gain > P4_WIN) {
      best = P4_KING_VALUE;
      break;
    }
    const start = moves.from[i]!;
    const end = moves.to[i]!;
    if (isAnswered(threats, state.board, start, end, gain - best)) continue;
    best = Math.max(best, -judge(state, other, gain, start, end, -beta, -best));
  }
  best = conclude(state, colour, best);
  p4_unmake_move(state, move);
  memory?.keep(memory.place, memory.name, 1, score, best, alpha, beta);
  return best;
}

/** The worth of a position after a move, for `colour`, who replies; `count` plies are tried before the last is judged. */
function* climb(
  search: Search,
  count: number,
  colour: Colour,
  score: number,
  from: number,
  to: number,
  alpha: number,
  beta: number,
): Generator<void, number> {
  const { state, memory } = search;
  if (count === 0) return judge(state, colour, score, from, to, alpha, beta);
  if (count === 1) return climbLast(search, colour, score, from, to, alpha, beta);
  const move = p4_make_move(state, from, to);
  const known = memory ? memory.recall(state, colour, move.ep, count, score, alpha, beta) : null;
  if (known !== null) {
    p4_unmake_move(state, move);
    return known;
  }
  const { place, name } = memory ?? { place: 0, name: 0 };
  const moves = search.lists[count]!;
  generate(state, colour, move.ep, -score, moves);
  memory?.order(state, colour, moves);
  const other = otherOf(colour);
  let best = alpha;
  for (let i = 0; i < moves.length; i++) {
    const gain = moves.scores[i]!;
    if (gain > P4_WIN) {
      best = P4_KING_VALUE;
      break;
    }
    const start = moves.from[i]!;
    const end = moves.to[i]!;
    const reply =
      count === 2
        ? climbLast(search, other, gain, start, end, -beta, -best)
        : yield* climb(search, count - 1, other, gain, start, end, -beta, -best);
    best = Math.max(best, -reply);
    if (best < beta) continue;
    memory?.commend(state, colour, start, end, count);
    break;
  }
  best = conclude(state, colour, best);
  p4_unmake_move(state, move);
  memory?.keep(place, name, count, score, best, alpha, beta);
  // Some thousand positions after the last time.
  if (count === 2) yield;
  return best;
}

export const p4_alphabeta_treeclimber = (
  state: EnState,
  count: number,
  colour: Colour,
  score: number,
  from: number,
  to: number,
  alpha: number,
  beta: number,
): number => atOnce(climb(new Search(state, count), count, colour, score, from, to, alpha, beta));

/** A move by its place in the list, and its worth. */
interface Choice {
  at: number;
  value: number;
}

const indexes = ({ length }: MoveList) => Array.from({ length }, (_, i) => i);

/** Tries the moves in an order of their own. Of equals the first in the list is the best. */
function* choose(
  search: Search,
  level: number,
  colour: Colour,
  { scores, from, to }: MoveList,
  order: readonly number[],
): Generator<void, Choice> {
  let at = -1;
  let value = P4_MIN_SCORE;
  for (const i of order) {
    const limit = i < at ? value - 1 : value;
    const reply = climb(search, level - 1, otherOf(colour), scores[i]!, from[i]!, to[i]!, P4_MIN_SCORE, -limit);
    const worth = -(yield* reply);
    if (worth > limit) [at, value] = [i, worth];
  }
  return { at, value };
}

/** From this level on the short way saves more than it costs. */
const LONG = 5;
const OFFICERS = 3;

/** Both sides have so many pieces that neither runs out of moves while the computer looks ahead. */
const hasManyPieces = ({ lists }: EnState) =>
  lists.every((list) => {
    const kinds = list.map((piece) => codeOf(piece) & 14);
    return kinds.filter((kind) => kind !== P4_PAWN && kind !== P4_KING).length >= OFFICERS;
  });

/**
 * The same choice in a fraction of the time: with a memory, and with the moves that looked best a ply before tried first.
 * Null where the order in which moves are tried would matter: that is near mate and stalemate.
 */
function* chooseSoon(state: EnState, level: number, colour: Colour, moves: MoveList): Generator<void, Choice | null> {
  const search = new Search(state, level, new Memory());
  const order = indexes(moves);
  for (let depth = level - 2; ; depth++) {
    const choice = yield* choose(search, depth, colour, moves, order);
    if (isDecided(choice.value)) return null;
    if (depth === level) return choice;
    order.unshift(...order.splice(order.indexOf(choice.at), 1));
  }
}

/** The legal move that scores most at once. */
function chooseAtOnce(state: EnState, colour: Colour, { scores, from, to, length }: MoveList): Choice {
  let best: Choice = { at: -1, value: P4_MIN_SCORE };
  for (let i = 0; i < length; i++)
    if (scores[i]! > best.value && !check_check_move(state, colour, from[i]!, to[i]!))
      best = { at: i, value: scores[i]! };
  return best;
}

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
  const { scores, from, to, length } = moves;
  let choice: Choice | null = null;
  if (level <= 0) choice = chooseAtOnce(state, colour, moves);
  else {
    const king = scores.subarray(0, length).findIndex((score) => score > P4_WIN);
    if (king >= 0) {
      console.log('XXX taking king! it should never come to this');
      return [from[king]!, to[king]!, P4_KING_VALUE];
    }
    if (level >= LONG && hasManyPieces(state)) choice = yield* chooseSoon(state, level, colour, moves);
    choice ??= yield* choose(new Search(state, level), level, colour, moves, indexes(moves));
  }
  const { at, value } = choice;
  const worth = isStalemate(state, colour, value) ? state.stalemate_scores[colour] : value;
  return at < 0 ? [0, 0, worth] : [from[at]!, to[at]!, worth];
}

export const p4_findmove = (state: EnState, level: number, colour?: Colour, enpassant?: number): Found =>
  atOnce(findMove(state, level, colour, enpassant));
