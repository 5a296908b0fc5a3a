import type { Canvas } from '../base/canvas.ts';
import { TONES } from '../ui/index.ts';
import { squareBoard } from './boards.ts';
import { chosenSquare, goal, goalAround, movedFrom, movedTo } from './marks.ts';
import { type Frames, frame, said } from './menus/frames.ts';
import { boardPreview, setPreview } from './menus/previews.ts';
import { playerPlate } from './plate.ts';
import { podium, podiumClock } from './podium.ts';

const THEMES = [1, 2, 3, 4, 5];
const BOARD = 640;
const PIECE = 75;
/** Pixels per unit for boards and pieces, because tablets show them more than twice as large. */
const DENSITY = 2;

interface Pieces {
  /** Draws a piece, by its set and number. */
  draw(set: number, number: number, size?: number): Canvas;
  numbers: readonly number[];
  /** The light and the dark piece on the button that chooses a set. */
  shown: readonly [number, number];
}

/** Boards, pieces, marks, plates and podium of a game on 8 × 8 cells, under the names that the screens use. */
export const squareGame = ({ draw, numbers, shown: [light, dark] }: Pieces): Frames => {
  const frames: Frames = {
    root: frame(48, 48, goal),
    root_take: frame(75, 75, goalAround),
    select_1: frame(73, 73, chosenSquare),
    select_2: frame(73, 73, movedTo),
    select_3: frame(73, 73, movedFrom),
    plashka1: frame(564, 125, playerPlate(true)),
    plashka2: frame(564, 125, playerPlate(false)),
    win1: frame(222, 138, podium),
    fs_clock: frame(64, 64, podiumClock),
    winner: said('WINNER!'),
    youLose: said('YOU LOSE', TONES.blue),
    draw: said('DRAW', TONES.blue),
  };
  for (const n of THEMES) {
    frames[`chess_bg_${n}`] = frame(BOARD * DENSITY, BOARD * DENSITY, () => squareBoard(n, DENSITY, 2));
    frames[`icon_chess_bg_${n}`] = boardPreview(() => squareBoard(n));
    frames[`icon_set${n}`] = setPreview(
      (size) => draw(n, light, size),
      (size) => draw(n, dark, size),
    );
    for (const number of numbers)
      frames[`set${n}_${number}`] = frame(PIECE * DENSITY, PIECE * DENSITY, () => draw(n, number, PIECE * DENSITY));
  }
  return frames;
};

/**
 * Patterns of names whose pictures go into separate files. So a changed button doesn't change the files of boards and
 * pieces, and a game waits only for the board and the pieces with which it starts.
 */
export const APART = [/^(set1_|chess_bg_1)/, /^set\d/, ...[2, 3, 4, 5].map((n) => new RegExp(`^chess_bg_${n}`))];
