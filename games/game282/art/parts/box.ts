import { type Paper, panel } from '../../../../art/ui/index.ts';

export const BOX = { w: 900, h: 640 };
export const LEVEL_BOARD = { w: 1460, h: 746 };

const board =
  ({ w, h }: typeof BOX) =>
  (paper: Paper): void =>
    panel(paper, [20, 12, w - 40, h - 46], { corner: 48, frameWidth: 18, depth: 11, board: 'dark' });

/** The board of all panels. */
export const box = board(BOX);
/** The board behind the buttons of the tournament's levels. */
export const levelBoard = board(LEVEL_BOARD);
