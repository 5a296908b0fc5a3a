import { CELLS, cellAt, cellSize, cornerOf, SIDE } from '../../../kits/first-studio/square-board/cells.ts';

/** The rules' cell for each cell of the board, and the other way round: the first column lies at the right edge. */
export const stateIndexes: readonly number[] = Array.from({ length: CELLS }, (_, cell) => cell ^ (SIDE - 1));

const isPlayed = (cell: number) => (cell + Math.floor(cell / SIDE)) % 2 !== 0;

/** So far beyond its edge a press still counts for a cell: those beside it are never played. */
const SLIP = 0.25 * cellSize;

/** The cell that a press at a spot of the board is meant for; −1 for none. */
export function pressedCell(x: number, y: number): number {
  const cell = cellAt(x, y);
  if (cell < 0 || isPlayed(cell)) return cell;
  const corner = cornerOf(cell);
  const across = x - corner.x - cellSize / 2;
  const down = y - corner.y - cellSize / 2;
  const slip = Math.abs(across) > Math.abs(down) ? [Math.sign(across) * SLIP, 0] : [0, Math.sign(down) * SLIP];
  const beside = cellAt(x + slip[0]!, y + slip[1]!);
  return beside < 0 ? cell : beside;
}
