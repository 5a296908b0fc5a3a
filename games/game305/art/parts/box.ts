import type { AtlasFrame } from '../../../../art/recipe.ts';
import { drawn, type Paper, panel } from '../../../../art/ui/index.ts';
import { inkedBall } from './logo.ts';

/**
 * Space above the frame for the ball. There is as much space below, so that the frame stays in the picture's middle.
 */
const CREST = 44;

const frame = (paper: Paper, w: number, h: number, board: 'ivory' | 'dark') =>
  panel(paper, [20, CREST + 14, w - 40, h - 48], { corner: 40, frameWidth: 16, depth: 11, board });

/** A light panel for text, with a ball on its upper edge. */
export const readingBox = (w: number, h: number): AtlasFrame =>
  drawn(w, h + 2 * CREST, (paper) => {
    frame(paper, w, h, 'ivory');
    inkedBall(paper, w / 2, CREST + 19, 42, 5);
  });

/** A dark panel for numbers. The game shows a player behind it. */
export const resultBox = (w: number, h: number, paint: (paper: Paper) => void): AtlasFrame =>
  drawn(w, h + 2 * CREST, (paper) => {
    frame(paper, w, h, 'dark');
    paint(paper);
  });
