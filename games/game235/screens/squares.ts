import { CELLS, SIDE } from '../../../kits/first-studio/square-board/cells.ts';

// The board is never turned: white's side of the engine lies at the bottom.

/** The engine's square for each cell of the board. */
export const stateIndexes: readonly number[] = Array.from(
  { length: CELLS },
  (_, cell) => 21 + 10 * (SIDE - 1 - Math.floor(cell / SIDE)) + (cell % SIDE),
);

/** The cell for each of the engine's squares; −1 beyond the edge. */
export const stateIndexesInv: readonly number[] = Array.from({ length: 120 }, (_, square) =>
  stateIndexes.indexOf(square),
);
