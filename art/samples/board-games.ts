// Pieces of the board games, large and at their size on the boards: `npm run art -- samples board-games.ts`.
import { type Canvas, newCanvas } from '../base/canvas.ts';
import { squareBoard } from '../board-games/boards.ts';
import { chessPicture, draughtsPicture } from '../board-games/pictures.ts';

const LARGE = 150;
const CELL = 74.8;
/** Upper left corner of the first square in a board's picture. */
const FIRST = { x: 22.4, y: 20 };

interface Game {
  draw: (set: number, number: number, size?: number, fine?: number) => Canvas;
  /** Rows of pieces, by the numbers of their pictures. */
  rows: readonly (readonly number[])[];
  /** Whether all pieces lie on dark squares. */
  onDark?: boolean;
}
const CHESS: Game = {
  draw: chessPicture,
  rows: [
    [1, 3, 5, 7, 9, 11],
    [2, 4, 6, 8, 10, 12],
  ],
};
const DRAUGHTS: Game = { draw: draughtsPicture, rows: [[2, 12, 1, 11]], onDark: true };

const sample =
  ({ draw, rows, onDark }: Game, set: number) =>
  (): Canvas => {
    const board = squareBoard(set);
    const columns = rows[0]!.length;
    const [canvas, g] = newCanvas(columns * LARGE + columns * CELL, rows.length * LARGE);
    rows.forEach((numbers, row) => {
      numbers.forEach((number, column) => {
        const isDark = onDark || (row + column) % 2 !== 0;
        const from = [FIRST.x + (isDark ? 3 : 2) * CELL, FIRST.y + 2 * CELL] as const;
        const place = (x: number, y: number, size: number, piece: Canvas) => {
          g.drawImage(board, ...from, CELL, CELL, x, y, size, size);
          g.drawImage(piece, x, y);
        };
        place(column * LARGE, row * LARGE, LARGE, draw(set, number, LARGE, 3));
        place(columns * LARGE + column * CELL, row * CELL, CELL, draw(set, number));
      });
    });
    return canvas;
  };

export const chessWood = sample(CHESS, 1);
export const chessMarble = sample(CHESS, 2);
export const chessGlass = sample(CHESS, 3);
export const chessMetal = sample(CHESS, 4);
export const chessPainted = sample(CHESS, 5);
export const draughtsWood = sample(DRAUGHTS, 1);
export const draughtsMarble = sample(DRAUGHTS, 2);
export const draughtsGlass = sample(DRAUGHTS, 3);
export const draughtsMetal = sample(DRAUGHTS, 4);
export const draughtsPainted = sample(DRAUGHTS, 5);
