import { type Paper, roundRect, solid } from '../index.ts';

/**
 * The filled part of a progress bar. It has no stripes, because the game cuts out a piece in the middle to shorten it.
 */
export const filling = (paper: Paper, w: number, h: number, gap = 1): void =>
  solid(paper, roundRect(1, gap, w - 2, h - 2 * gap, h / 2 - gap), {
    fill: ['#FFE27A', '#FFB422', '#F58A18'],
    inkWidth: 0,
    shadow: 0,
    edge: h * 0.28,
  });
