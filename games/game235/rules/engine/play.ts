import { p4_check_check } from './attacks.ts';
import { otherOf, P4_BISHOP, P4_KING, P4_KNIGHT, P4_PAWN, P4_QUEEN, SQUARES } from './board.ts';
import { p4_fen2state, p4_state2fen } from './fen.ts';
import * as flag from './flags.ts';
import { p4_parse } from './generate.ts';
import { check_check_move, p4_make_move, p4_unmake_move } from './make-move.ts';
import { p4_move2string } from './notation.ts';
import { p4_maybe_prepare } from './prepare.ts';
import type { EnState } from './state.ts';

export interface MoveResult {
  ok: boolean;
  flags: number;
  string?: string;
}

const refused = (string?: string): MoveResult => ({ ok: false, flags: flag.P4_MOVE_ILLEGAL, string });

/** Whether there is too little material for a mate: kings with one knight, or with bishops on squares of one colour. */
export function p4_insufficient_material({ board }: EnState): boolean {
  let knights = 0;
  const bishops = new Set<number>();
  for (const square of SQUARES) {
    const kind = board[square]! & 14;
    if (!kind || kind === P4_KING) continue;
    if (kind === P4_KNIGHT) knights++;
    else if (kind === P4_BISHOP) bishops.add((square ^ Math.floor(square / 10)) & 1);
    else return false;
    if (knights + bishops.size > 1) return false;
  }
  return true;
}

/** Whether the side to move has no legal move: it is mate or stalemate. */
export function isStuck(state: EnState): boolean {
  p4_maybe_prepare(state);
  const { to_play } = state;
  return p4_parse(state, to_play, state.enpassant, 0).every(([, from, to]) =>
    check_check_move(state, to_play, from, to),
  );
}

/** Plays a legal move. An illegal move changes nothing. */
export function p4_move(state: EnState, from: number, to: number, promotion: number = P4_QUEEN): MoveResult {
  const colour = state.to_play;
  p4_maybe_prepare(state);
  const moves = p4_parse(state, colour, state.enpassant, 0);
  if (!moves.some(([, start, end]) => start === from && end === to)) return refused();
  const move = p4_make_move(state, from, to, promotion);
  if (p4_check_check(state, colour)) {
    p4_unmake_move(state, move);
    console.log('in check', move);
    return refused('in check!');
  }

  let flags = flag.P4_MOVE_FLAG_OK;
  state.enpassant = move.ep;
  state.history.push([from, to, promotion]);
  const isCapture = move.E > 0 || move.ep_taken > 0;
  state.draw_timeout = isCapture || (move.S & 14) === P4_PAWN ? 0 : state.draw_timeout + 1;
  if (isCapture) flags |= flag.P4_MOVE_FLAG_CAPTURE;
  if (move.rs) flags |= from > to ? flag.P4_MOVE_FLAG_CASTLE_QUEEN : flag.P4_MOVE_FLAG_CASTLE_KING;
  // This text still names the side that has just moved.
  const position = p4_state2fen(state, true);
  state.current_repetitions = (state.position_counts[position] ?? 0) + 1;
  state.position_counts[position] = state.current_repetitions;
  if (state.draw_timeout > 100 || state.current_repetitions >= 3 || p4_insufficient_material(state))
    flags |= flag.P4_MOVE_FLAG_DRAW;

  state.moveno++;
  state.to_play = otherOf(colour);
  if (p4_check_check(state, state.to_play)) flags |= flag.P4_MOVE_FLAG_CHECK;
  if (isStuck(state)) flags |= flag.P4_MOVE_FLAG_MATE;
  state.prepared = false;
  return { ok: true, flags, string: p4_move2string(state, from, to, move.S, promotion, flags, moves) };
}

/** The squares to which a piece can move. Undefined if the side to move has no movable piece on `square`. */
export function getLegalMoves(state: EnState, square: number, promotion: number = P4_QUEEN): number[] | undefined {
  p4_maybe_prepare(state);
  const moves = p4_parse(state, state.to_play, state.enpassant, 0).filter(([, from]) => from === square);
  if (moves.length === 0) return undefined;
  return moves.map(([, , to]) => to).filter((to) => !check_check_move(state, state.to_play, square, to, promotion));
}

/** Returns to the position after this many plies. A negative number counts back from the current ply. */
export function p4_jump_to_moveno(state: EnState, ply: number): void {
  console.log('jumping to move', ply);
  const end = ply < 0 ? state.moveno + ply : Math.min(ply, state.moveno);
  const replay = p4_fen2state(state.beginning);
  for (const [from, to, promotion] of state.history) {
    if (replay.moveno >= end) break;
    p4_move(replay, from, to, promotion);
  }
  Object.assign(state, replay, { prepared: false });
}
