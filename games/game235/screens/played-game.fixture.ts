import { type BoardBed, boardBed, sizesIn } from '../../../kits/first-studio/board-games/board-bed.fixture.ts';
import { MainMenu } from '../../../kits/first-studio/board-games/main-menu.ts';
import { atOnce } from '../../../platform/thinker.ts';
import atlas from '../assets/tables/MainAtlas.json';
import { think } from '../rules/computer.ts';
import { p4_destringify_point, p4_stringify_point } from '../rules/engine/board.ts';
import { p4_fen2state } from '../rules/engine/fen.ts';
import { openChess } from '../start.ts';
import type { Desk } from './desk.ts';
import { stateIndexes, stateIndexesInv } from './squares.ts';

/** Chess without a browser, and functions that play it by taps. */
export interface PlayedGame extends BoardBed {
  desk: Desk;
  /** Taps a square such as "e4". */
  tapSquare(name: string): void;
  /** Plays moves such as "e2e4 e7e5" by taps, and waits after each. */
  play(moves: string): Promise<void>;
  /** Sets up a position. */
  place(fen: string): Promise<void>;
  /** Squares that are marked as destinations of the selected piece. */
  marks(): string[];
  /** Advances the clock of the device. */
  wait(seconds: number): void;
}

const SETTLED = 0.65;

export function playedGame(options: Parameters<typeof boardBed>[1] = {}): PlayedGame {
  const bed = boardBed(sizesIn(atlas), { width: 390, height: 844, leastWidth: 890, ...options });
  MainMenu.isFirstInit = true;
  let desk!: Desk;
  let seconds = 0;
  bed.main.start(() => {
    const thinker = { ask: async (question: Parameters<typeof think>[0]) => atOnce(think(question)), drop() {} };
    desk = openChess(bed.main, thinker, () => new Date(2026, 2, 5, 0, 0, seconds));
  });
  const tapSquare = (name: string) => {
    const { x, y } = desk.view.getPosition(stateIndexesInv[p4_destringify_point(name)!]!);
    bed.tap(desk.view.x + x + 40, desk.view.y + y + 40);
  };
  return {
    ...bed,
    desk,
    tapSquare,
    async play(moves) {
      for (const move of moves.split(' ')) {
        tapSquare(move.slice(0, 2));
        tapSquare(move.slice(2));
        await bed.run(SETTLED);
      }
    },
    async place(fen) {
      desk.newGame(p4_fen2state(fen));
      await bed.run(0.5);
    },
    marks: () =>
      desk.view.legalMovesHighlights.flatMap((mark, cell) =>
        mark.visible ? [p4_stringify_point(stateIndexes[cell]!)] : [],
      ),
    wait(by) {
      seconds += by;
    },
  };
}
