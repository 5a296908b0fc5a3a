import { beforeAll, expect, test, vi } from 'vitest';
import { p4_destringify_point } from './engine/board.ts';
import { Engine } from './engine/engine.ts';
import { p4_fen2state, p4_new_game, p4_state2fen } from './engine/fen.ts';
import * as flag from './engine/flags.ts';
import { p4_parse } from './engine/generate.ts';
import { getLegalMoves, p4_insufficient_material } from './engine/play.ts';
import { p4_prepare } from './engine/prepare.ts';
import { p4_random_seed } from './engine/random.ts';
import { p4_findmove } from './engine/search.ts';
import type { EnState } from './engine/state.ts';
import { P4_KING_VALUE, P4_MIN_SCORE, P4_WIN, P4_WIN_NOW } from './engine/values.ts';
import { positions } from './positions.fixture.ts';

beforeAll(() => {
  // The engine writes messages to the console.
  vi.spyOn(console, 'log').mockImplementation(() => undefined);
  // Positions call their methods on the engine that was created last.
  new Engine();
});

const at = (name: string) => p4_destringify_point(name)!;

/** Plays moves such as "e2e4 e7e8r", and returns the result of the last one. */
function play(state: EnState, moves: string) {
  const results = moves.split(' ').map((move) => {
    const promotion = move[4] ? { r: 4, n: 6, b: 8, q: 12 }[move[4]] : undefined;
    return state.move(at(move.slice(0, 2)), at(move.slice(2, 4)), promotion);
  });
  return results[results.length - 1]!;
}

test.each([
  ['the start position', 'rnbqkbnr/pppppppp/8/8/8/8/PPPPPPPP/RNBQKBNR w KQkq - 0 1', [20, 400, 8902]],
  [
    'a position with castling, pins and en passant',
    'r3k2r/p1ppqpb1/bn2pnp1/3PN3/1p2P3/2N2Q1p/PPPBBPPP/R3K2R w KQkq - 0 1',
    [48, 2039, 97862],
  ],
  ['an en passant capture that opens a rank', '8/2p5/3p4/KP5r/1R3p1k/8/4P1P1/8 w - - 0 1', [14, 191, 2812, 43238]],
  ['promotions on both sides', 'r3k2r/Pppp1ppp/1b3nbN/nP6/BBP1P3/q4N2/Pp1P2PP/R2Q1RK1 w kq - 0 1', [6, 264, 9467]],
])('the engine finds the known number of positions: %s', (_, fen, counts) => {
  const state = p4_fen2state(fen);
  p4_prepare(state);
  const before = JSON.stringify([state.board, state.pieces, state.castles, state.taken]);
  expect(counts.map((_, i) => positions(state, i + 1))).toEqual(counts);
  expect(JSON.stringify([state.board, state.pieces, state.castles, state.taken])).toBe(before);
});

test.each([
  ['f2f3 e7e5 g2g4 d8h4', 'Qh4#'],
  ['e2e4 a7a6 e4e5 d7d5 e5d6', 'exd6'],
  ['g1f3 g8f6 g2g3 g7g6 f1g2 f8g7 e1g1', 'O-O'],
])('the last of the moves %s is written %s', (moves, text) => {
  expect(play(p4_new_game(), moves).string).toBe(text);
});

test.each([
  ['3k4/8/8/8/8/8/8/R4RK1 w - - 0 1', 'a1d1', 'Rad1+'],
  ['7k/8/8/R7/8/8/8/R5K1 w - - 0 1', 'a1a3', 'R1a3'],
  ['3r3k/4P3/8/8/8/8/8/K7 w - - 0 1', 'e7d8q', 'exd8=Q+'],
  ['k7/2K5/8/8/8/8/8/1Q6 w - - 0 1', 'b1b6', 'Qb6 stalemate'],
])('in %s the move %s is written %s', (fen, move, text) => {
  expect(play(p4_fen2state(fen), move).string).toBe(text);
});

test('an illegal move changes nothing', () => {
  const state = p4_fen2state('4r2k/8/8/8/8/8/4R3/4K3 w - - 0 1');
  const before = p4_state2fen(state);
  expect(play(state, 'e2a2')).toEqual({ ok: false, flags: flag.P4_MOVE_ILLEGAL, string: 'in check!' });
  expect(play(state, 'e2d4').ok).toBe(false);
  expect([p4_state2fen(state), state.history]).toEqual([before, []]);
  expect(getLegalMoves(state, at('e2'))!.length).toBe(6);
  expect(getLegalMoves(state, at('a1'))).toBeUndefined();
});

test('the third occurrence of a position is a draw, and so are a hundred plies without a capture or pawn move', () => {
  const state = p4_new_game();
  const tour = 'g1f3 g8f6 f3g1 f6g8 ';
  expect(play(state, (tour + tour).trim()).flags & flag.P4_MOVE_FLAG_DRAW).toBe(0);
  expect(play(state, 'g1f3').flags & flag.P4_MOVE_FLAG_DRAW).toBeTruthy();
  const slow = p4_fen2state('7k/8/8/8/8/8/8/R5K1 w - - 99 80');
  expect(play(slow, 'a1a2').flags & flag.P4_MOVE_FLAG_DRAW).toBe(0);
  expect(play(slow, 'h8g8').flags & flag.P4_MOVE_FLAG_DRAW).toBeTruthy();
});

test.each([
  ['7k/8/8/8/8/8/8/6K1', true],
  ['7k/8/8/8/8/8/8/5NK1', true],
  ['7k/8/8/8/8/8/8/4NNK1', false],
  ['6bk/8/8/8/8/8/8/5BK1', true],
  ['5b1k/8/8/8/8/8/8/5BK1', false],
  ['7k/8/8/8/8/8/7P/6K1', false],
])('%s has too little material for a mate: %s', (placement, isTooLittle) => {
  expect(p4_insufficient_material(p4_fen2state(`${placement} w - - 0 1`))).toBe(isTooLittle);
});

test('a game can return to any of its earlier plies', () => {
  const state = p4_new_game();
  play(state, 'e2e4 d7d5 e4d5 d8d5');
  state.jump_to_moveno(state.moveno - 2);
  expect([state.history.length, state.taken, p4_state2fen(state, true)]).toEqual([
    2,
    [[], []],
    'rnbqkbnr/ppp1pppp/8/3p4/4P3/8/PPPP1PPP/RNBQKBNR w KQkq d6',
  ]);
  state.jump_to_moveno(-1);
  expect(state.history.length).toBe(1);
});

test('the start position has the expected weights, and the same seed gives the same weights', () => {
  const state = p4_new_game();
  p4_random_seed(state, 1);
  p4_prepare(state);
  const { weights, values, stalemate_scores } = state;
  expect([weights[6]![at('f3')], weights[6]![at('g1')], stalemate_scores, values[0][12]]).toEqual([7, -8, [0, 0], 216]);
  expect(p4_parse(state, 0, 0, 0)).toContainEqual([15, at('g1'), at('f3')]);
  const first = JSON.stringify(weights);
  p4_random_seed(state, 1);
  p4_prepare(state);
  expect(JSON.stringify(state.weights)).toBe(first);
});

test.each([
  ['mate in one', '6k1/5ppp/8/8/8/8/8/R5K1 w - - 0 30', 2, 'a1a8'],
  ['mate in two', '7k/8/8/8/8/8/R7/1R4K1 w - - 0 40', 4, null],
  ['an undefended queen', '7k/8/8/3q4/8/8/8/3R2K1 w - - 0 30', 1, 'd1d5'],
])('the computer sees %s', (_, fen, level, move) => {
  const state = p4_fen2state(fen);
  const [from, to, score] = p4_findmove(state, level);
  if (move) expect([from, to]).toEqual([at(move.slice(0, 2)), at(move.slice(2))]);
  if (level > 1) expect(score).toBeGreaterThan(P4_WIN);
});

test.each([
  ['a quiet position', '2r3k1/pp3ppp/4bn2/q2p4/3N4/2P1P3/P2Q1PPP/2R2RK1 b - - 3 22'],
  ['a position with many captures', 'r3k2r/p1ppqpb1/bn2pnp1/3PN3/1p2P3/2N2Q1p/PPPBBPPP/R3K2R w KQkq - 0 14'],
])('the fast search finds the same move as the full search: %s', (_, fen) => {
  const level = 5;
  const state = p4_fen2state(fen);
  const found = p4_findmove(state, level);
  const { to_play } = state;
  const other = (1 - to_play) as 0 | 1;
  let best = [0, 0, P4_MIN_SCORE];
  for (const [score, from, to] of p4_parse(state, to_play, state.enpassant, 0)) {
    const value = -state.treeclimber(state, level - 1, other, score, from, to, P4_MIN_SCORE, -best[2]!);
    if (value > best[2]!) best = [from, to, value];
  }
  expect(found).toEqual(best);
});

test('the engine distinguishes mate from stalemate, and takes a king if it can', () => {
  const [, , mated] = p4_findmove(p4_fen2state('R5k1/5ppp/8/8/8/8/8/6K1 b - - 0 30'), 3);
  expect(mated).toBeLessThan(-P4_WIN_NOW);
  const stalemated = p4_fen2state('k7/2K5/1Q6/8/8/8/8/8 b - - 0 40');
  expect(p4_findmove(stalemated, 3)[2]).toBe(stalemated.stalemate_scores[1]);
  expect(p4_findmove(p4_fen2state('6k1/8/8/8/8/8/8/K5R1 w - - 0 30'), 3)[2]).toBe(P4_KING_VALUE);
});
