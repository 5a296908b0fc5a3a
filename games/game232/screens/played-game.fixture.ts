import { type BoardBed, boardBed, sizesIn } from '../../../kits/first-studio/board-games/board-bed.fixture.ts';
import { MainMenu } from '../../../kits/first-studio/board-games/main-menu.ts';
import { atOnce } from '../../../platform/thinker.ts';
import atlas from '../assets/tables/MainAtlas.json';
import { Checkers } from '../rules/checkers.ts';
import { think } from '../rules/computer.ts';
import { firstEntry } from '../rules/record.ts';
import { openDraughts } from '../start.ts';
import type { Desk } from './desk.ts';

/** Draughts without a browser, and functions that play it by taps. */
export interface PlayedGame extends BoardBed {
  desk: Desk;
  /** Taps a cell of the board, counted row by row from the upper left. */
  tapCell(cell: number): void;
  /** Sets up a position from its rows, as the player sees them. `turn` is 1 for the player at the top. */
  place(turn: 1 | 2, ...rows: string[]): Promise<void>;
  /** The rows of the board, as the player sees them. */
  rows(): string[];
  /** Cells that are marked as destinations of the selected piece. */
  marks(): number[];
  /** Advances the clock of the device. */
  wait(seconds: number): void;
}

export function playedGame(options: Parameters<typeof boardBed>[1] = {}): PlayedGame {
  const bed = boardBed(sizesIn(atlas), { width: 390, height: 844, leastWidth: 890, ...options });
  MainMenu.isFirstInit = true;
  let desk!: Desk;
  let seconds = 0;
  bed.main.start(() => {
    const thinker = { ask: async (question: Parameters<typeof think>[0]) => atOnce(think(question)), drop() {} };
    desk = openDraughts(bed.main, thinker, () => new Date(2026, 2, 5, 0, 0, seconds));
  });
  return {
    ...bed,
    desk,
    tapCell(cell) {
      const { x, y } = desk.view.getPosition(cell);
      bed.tap(desk.view.x + x + 40, desk.view.y + y + 40);
    },
    async place(turn, ...rows) {
      const position = new Checkers();
      // The first column of the rules is at the right edge of the board.
      const cells = rows.map((row, y) => [...row].reverse().filter((_, x) => (x + y) % 2 === 0));
      position.initFromStateStr(`Draughts:${turn}${cells.flat().join('').replaceAll('.', ' ')}`);
      desk.history = [firstEntry(position)];
      desk.newGame(position);
      await bed.run(0.5);
    },
    rows() {
      const shown = desk.view.chesses.filter((chess) => chess.visible);
      const sign = (cell: number) => {
        const chess = shown.find(({ pos }) => pos === cell);
        return chess ? desk.game.getPieceChar(Math.abs(chess.type), chess.type > 0 ? 1 : 2) : '.';
      };
      return Array.from({ length: 8 }, (_, row) =>
        Array.from({ length: 8 }, (_, column) => sign(8 * row + column)).join(''),
      );
    },
    marks: () => desk.view.legalMovesHighlights.flatMap((mark, cell) => (mark.visible ? [cell] : [])),
    wait(by) {
      seconds += by;
    },
  };
}
