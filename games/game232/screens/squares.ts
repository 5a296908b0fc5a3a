import { CELLS, cellAt, cellSize, cornerOf, SIDE } from '../../../kits/first-studio/square-board/cells.ts';

/**
 * Converts a cell of the board into a cell of the rules, and the reverse. The first column of the rules is at the right
 * edge of the board.
 */
export const stateIndexes: readonly number[] = Array.from({ length: CELLS }, (_, cell) => cell ^ (SIDE - 1));

const isPlayed = (cell: number) => (cell + Math.floor(cell / SIDE)) % 2 !== 0;

/** A press counts for a cell up to this distance beyond its edge, because the cells beside it are never used. */
const SLIP = 0.25 * cellSize;

/** The cell that a press at this point of the board is meant for, or −1. */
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
