import { rgba } from '../../../../art/base/colour.ts';
import { label, type Paper, roundRect } from '../../../../art/ui/index.ts';
import { CAPTION, GOLDEN } from '../../../../art/ui/race/captions.ts';

// Texts beside the next race. (`left`, `top`) is where each picture begins on the 700 × 450 screen.

/** Captions of prize, opponent and distance. The game writes the numbers to their right, from x = 534. */
function rows(paper: Paper, left: number, top: number): void {
  for (const [text, y] of [
    ['PRIZE', 239.5],
    ['OPPONENT', 271],
    ['DISTANCE', 302.5],
  ] as const)
    label(paper, text, 527 - left, y - top, { ...CAPTION, size: 20, align: 'right' });
}

const heading = (paper: Paper, text: string, left: number, top: number) =>
  label(paper, text, 542 - left, 103 - top, { ...GOLDEN, size: 29 });

/** Dark background for words on a picture. */
function ground(paper: Paper, x: number, y: number, w: number, corners: number[]): void {
  const context = paper.at();
  context.fillStyle = rgba('#0E1134', 0.72);
  context.fill(roundRect(x, y, w, 26, corners));
}

const NARROW = { ...CAPTION, size: 23, align: 'right', font: 'Saira Condensed' } as const;

export function careerInfo(paper: Paper): void {
  const [left, top] = [418, 49];
  heading(paper, 'NEXT RACE', left, top);
  ground(paper, 424 - left, 131 - top, 91, [6, 0, 9, 0]);
  label(paper, 'STAGE', 479 - left, 146 - top, { ...NARROW, size: 20 });
  ground(paper, 553 - left, 182 - top, 104, [9, 0, 0, 0]);
  label(paper, 'RACE', 612 - left, 195 - top, NARROW);
  rows(paper, left, top);
}

export function quickRaceInfo(paper: Paper): void {
  const [left, top] = [420, 53];
  heading(paper, 'QUICK RACE', left, top);
  rows(paper, left, top);
}
