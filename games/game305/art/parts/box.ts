import type { AtlasFrame } from '../../../../art/recipe.ts';
import { drawn, type Paper, panel } from '../../../../art/ui/index.ts';
import { inkedBall } from './logo.ts';

/** Room for the ball above the frame, and as much below: the picture's middle stays the box's. */
const CREST = 44;

const frame = (paper: Paper, w: number, h: number, board: 'ivory' | 'dark') =>
  panel(paper, [20, CREST + 14, w - 40, h - 48], { corner: 40, frameWidth: 16, depth: 11, board });

/** A board with a ball on top, to read on. */
export const readingBox = (w: number, h: number): AtlasFrame =>
  drawn(w, h + 2 * CREST, (paper) => {
    frame(paper, w, h, 'ivory');
    inkedBall(paper, w / 2, CREST + 19, 42, 5);
  });

/** A dark one for numbers; somebody stands behind it. */
export const resultBox = (w: number, h: number, paint: (paper: Paper) => void): AtlasFrame =>
  drawn(w, h + 2 * CREST, (paper) => {
    frame(paper, w, h, 'dark');
    paint(paper);
  });
