import { CELLS, SIDE } from '../../../kits/first-studio/square-board/cells.ts';

// The engine's white side is always at the bottom of the board.

/** The engine's square for each cell of the board. */
export const stateIndexes: readonly number[] = Array.from(
  { length: CELLS },
  (_, cell) => 21 + 10 * (SIDE - 1 - Math.floor(cell / SIDE)) + (cell % SIDE),
);

/** The cell of the board for each of the engine's squares. −1 beyond the edge. */
export const stateIndexesInv: readonly number[] = Array.from({ length: 120 }, (_, square) =>
  stateIndexes.indexOf(square),
);
