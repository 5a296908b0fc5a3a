import { p4_check_castling, p4_check_check } from './attacks.ts';
import * as board from './board.ts';
import { p4_alphabeta_treeclimber } from './climb.ts';
import * as fen from './fen.ts';
import * as flags from './flags.ts';
import { p4_parse } from './generate.ts';
import { check_check_move, p4_make_move, p4_unmake_move } from './make-move.ts';
import { p4_move2string } from './notation.ts';
import { getLegalMoves, p4_insufficient_material, p4_jump_to_moveno, p4_move } from './play.ts';
import * as prepare from './prepare.ts';
import * as random from './random.ts';
import { p4_findmove } from './search.ts';
import { EnState } from './state.ts';
import * as values from './values.ts';

/** All functions and constants of the engine, for scripts of the page. Positions are separate objects (`EnState`). */
export class Engine {
  /** The engine that was created last. Positions call their methods on it. */
  static current: Engine;
  static parseInt = parseInt;

  constructor() {
    Object.assign(this, board, flags, values, fen, prepare, random);
    Engine.current = EnState.engine = this;
  }

  p4_initialise_state = (): EnState => new EnState();
  p4_new_game = fen.p4_new_game;
  p4_fen2state = fen.p4_fen2state;
  p4_state2fen = fen.p4_state2fen;
  p4_parse = p4_parse;
  p4_check_castling = p4_check_castling;
  p4_check_check = p4_check_check;
  check_check_move = check_check_move;
  p4_make_move = p4_make_move;
  p4_unmake_move = p4_unmake_move;
  p4_findmove = p4_findmove;
  p4_alphabeta_treeclimber = p4_alphabeta_treeclimber;
  p4_move = p4_move;
  p4_move2string = p4_move2string;
  p4_insufficient_material = p4_insufficient_material;
  p4_jump_to_moveno = p4_jump_to_moveno;
  getLegalMoves = getLegalMoves;
}
