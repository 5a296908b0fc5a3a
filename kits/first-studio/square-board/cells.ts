// Cells are numbered from 0, row by row, from the upper left.

export const SIDE = 8;
export const CELLS = SIDE * SIDE;

/** Width and height of the board, in game units. */
export const BOARD_SIZE = 640;
/** Size of a cell, and the upper left corner of the first one on the board. */
export const cellSize = 74.8;
export const ox = 24;
export const oy = 20;

export interface Point {
  x: number;
  y: number;
}

/** The upper left corner of a cell. */
export const cornerOf = (cell: number): Point => ({
  x: ox + cellSize * (cell % SIDE),
  y: oy + cellSize * Math.floor(cell / SIDE),
});

/** The cell at a point of the board's picture. −1 if there is none. */
export function cellAt(x: number, y: number): number {
  const column = Math.floor((x - ox) / cellSize);
  const row = Math.floor((y - oy) / cellSize);
  return Math.min(column, row) < 0 || Math.max(column, row) >= SIDE ? -1 : row * SIDE + column;
}
