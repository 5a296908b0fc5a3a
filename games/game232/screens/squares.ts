import { CELLS, SIDE } from '../../../kits/first-studio/square-board/cells.ts';

/** The rules' cell for each cell of the board, and the other way round: the first column lies at the right edge. */
export const stateIndexes: readonly number[] = Array.from({ length: CELLS }, (_, cell) => cell ^ (SIDE - 1));
