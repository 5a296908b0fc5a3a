import type { IdleGame } from '../../../kits/first-studio/square-board/idle-square-board.ts';

/** Numbers of the light pieces' pictures on the first row, from left to right. */
const BACK = [3, 5, 7, 11, 9, 7, 5, 3];
const A8 = 0;
const A7 = 8;
const A2 = 48;
const A1 = 56;
const cell = (name: string) => name.charCodeAt(0) - 97 + 8 * (8 - Number(name[1]));

const START: Record<number, number> = {};
BACK.forEach((light, column) => {
  Object.assign(START, { [A8 + column]: light + 1, [A7 + column]: 2, [A2 + column]: 1, [A1 + column]: light });
});

const play = (moves: string): IdleGame => ({
  pieces: START,
  moves: moves.split(' ').map((move) => [cell(move.slice(0, 2)), cell(move.slice(2))] as const),
});

/** Openings without captures, for the boards on the background of the menus. */
export const IDLE_GAMES: readonly [IdleGame, IdleGame] = [
  play('e2e4 e7e5 g1f3 b8c6 f1c4 f8c5 c2c3 g8f6 d2d3 d7d6'),
  play('d2d4 d7d5 c2c4 e7e6 b1c3 g8f6 c1g5 f8e7 e2e3 b7b6'),
];
