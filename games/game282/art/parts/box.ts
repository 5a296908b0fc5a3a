import { type Paper, panel } from '../../../../art/ui/index.ts';

export const BOX = { w: 900, h: 640 };

/** The board of all panels. */
export const box = (paper: Paper): void =>
  panel(paper, [20, 12, BOX.w - 40, BOX.h - 46], { corner: 48, frameWidth: 18, depth: 11, board: 'dark' });
