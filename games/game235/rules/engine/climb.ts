import { atOnce } from '../../../../platform/thinker.ts';
import { p4_check_check } from './attacks.ts';
import { type Colour, otherOf } from './board.ts';
import { generate, MoveList } from './generate.ts';
import { judge } from './leaf.ts';
import { p4_make_move, p4_unmake_move } from './make-move.ts';
import type { Memory } from './memory.ts';
import type { EnState } from './state.ts';
import { findThreats, isAnswered } from './threats.ts';
import { P4_KING_VALUE, P4_WIN, P4_WIN_DECAY, P4_WIN_NOW } from './values.ts';

/** A running search. Without `memory`, it tries all moves in the order in which they are generated. */
export class Search {
  /** Lists of moves, by the number of remaining plies. */
  readonly lists: readonly MoveList[];

  constructor(
    readonly state: EnState,
    level: number,
    readonly memory: Memory | null = null,
  ) {
    this.lists = Array.from({ length: level + 1 }, () => new MoveList());
  }
}

/** Whether a side has no legal move and isn't in check. `best` is the value of its best move. */
export const isStalemate = (state: EnState, colour: Colour, best: number) =>
  best < -P4_WIN_NOW && !p4_check_check(state, colour);

/** The value of a position after all its moves have been tried. */
function conclude(state: EnState, colour: Colour, best: number): number {
  const alpha = isStalemate(state, colour, best) ? state.stalemate_scores[colour] : best;
  // A mate that is further away is worth less.
  return alpha < -P4_WIN ? alpha + P4_WIN_DECAY : alpha;
}

/** Like `climb`, with one ply left. The search spends nearly all its time here. */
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

/**
 * Plays a move, and returns the value of the new position for `colour`, the side that replies. After `count` more
 * plies, positions are evaluated without a search.
 */
export function* climb(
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
  // Pause after every few thousand positions.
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
