import { atOnce } from '../../../../platform/thinker.ts';
import { type Colour, otherOf, P4_KING, P4_PAWN } from './board.ts';
import { climb, isStalemate, Search } from './climb.ts';
import { generate, MoveList } from './generate.ts';
import { check_check_move } from './make-move.ts';
import { Memory } from './memory.ts';
import { p4_optimise_piece_list, p4_prepare } from './prepare.ts';
import { codeOf, type EnState } from './state.ts';
import { isDecided, P4_KING_VALUE, P4_MIN_SCORE, P4_WIN } from './values.ts';

export type Found = [from: number, to: number, score: number];

/** A move, by its index in the list, and its value. */
interface Choice {
  at: number;
  value: number;
}

const indexes = ({ length }: MoveList) => Array.from({ length }, (_, i) => i);

/**
 * Tries the moves in the given order, and returns the best one. Of several equal moves, this is the first in the list.
 */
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

/** Levels at which `chooseSoon` saves time. */
const LONG = [5, 6];
const OFFICERS = 3;

/** Whether both sides have so many pieces that neither can run out of moves during the search. */
const hasManyPieces = ({ lists }: EnState) =>
  lists.every((list) => {
    const kinds = list.map((piece) => codeOf(piece) & 14);
    return kinds.filter((kind) => kind !== P4_PAWN && kind !== P4_KING).length >= OFFICERS;
  });

/**
 * Makes the same choice as `choose` in a fraction of the time. It uses a transposition table, and begins with the best
 * moves of a search that was one ply shorter. Returns null near mate and stalemate, where the result depends on the
 * order of the moves.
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

/** The legal move with the highest score, without a search. */
function chooseAtOnce(state: EnState, colour: Colour, { scores, from, to, length }: MoveList): Choice {
  let best: Choice = { at: -1, value: P4_MIN_SCORE };
  for (let i = 0; i < length; i++)
    if (scores[i]! > best.value && !check_check_move(state, colour, from[i]!, to[i]!))
      best = { at: i, value: scores[i]! };
  return best;
}

/** Finds the best move for a colour by a search of `level` plies. */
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
    if (LONG.includes(level) && hasManyPieces(state)) choice = yield* chooseSoon(state, level, colour, moves);
    choice ??= yield* choose(new Search(state, level), level, colour, moves, indexes(moves));
  }
  const { at, value } = choice;
  const worth = isStalemate(state, colour, value) ? state.stalemate_scores[colour] : value;
  return at < 0 ? [0, 0, worth] : [from[at]!, to[at]!, worth];
}

export const p4_findmove = (state: EnState, level: number, colour?: Colour, enpassant?: number): Found =>
  atOnce(findMove(state, level, colour, enpassant));
