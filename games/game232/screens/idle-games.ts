import type { IdleGame } from '../../../kits/first-studio/square-board/idle-square-board.ts';

const [BLACK, WHITE] = [1, 2];

const START: Record<number, number> = {};
for (let cell = 0; cell < 24; cell++) {
  const isPlayed = ((cell >> 3) + cell) % 2 !== 0;
  if (isPlayed) Object.assign(START, { [cell]: BLACK, [63 - cell]: WHITE });
}

/** Openings without captures, for the boards on the background of the menus. */
export const IDLE_GAMES: readonly [IdleGame, IdleGame] = [
  {
    pieces: START,
    moves: [
      [40, 33],
      [23, 30],
      [46, 39],
      [17, 24],
      [44, 35],
      [19, 28],
      [55, 46],
      [14, 23],
      [33, 26],
      [7, 14],
    ],
  },
  {
    pieces: START,
    moves: [
      [42, 33],
      [17, 24],
      [51, 42],
      [21, 28],
      [46, 39],
      [14, 21],
      [58, 51],
      [8, 17],
      [53, 46],
      [5, 14],
    ],
  },
];
