import { type Paper, panel } from '../../../../art/ui/index.ts';

/** The board of all panels: light for text, dark for numbers. */
export const box = (paper: Paper, w: number, h: number, board: 'ivory' | 'dark' = 'ivory'): void =>
  panel(paper, [20, 12, w - 40, h - 46], { corner: 44, frameWidth: 17, depth: 11, board });
