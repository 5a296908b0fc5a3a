import { rgba } from '../../../../art/base/colour.ts';
import type { Draw } from '../../../../art/recipe.ts';
import {
  circle,
  drawing,
  ellipse,
  GOLD,
  grow,
  INK,
  MESSAGE,
  newPath,
  type Paper,
  polygon,
  solid,
  sphere,
  type WordLook,
  word,
} from '../../../../art/ui/index.ts';

// A ball with a face shows whether the player has won or lost a match.

const [X, Y, R] = [59.5, 66, 46];

function head(paper: Paper, won: boolean): void {
  sphere(paper, [X, Y], R, { fill: ['#FFFFFF', '#FFFAF0', '#F3DFBD'], shade: 0.3, bounce: '#FFE2A0', window: 0.6 });
  const context = paper.at([X, Y]);
  context.lineCap = 'round';
  const fill = (colour: string, shape: ReturnType<typeof circle>) => {
    context.fillStyle = colour;
    context.fill(shape);
  };
  for (const side of [-1, 1]) {
    fill(rgba('#FF7D6A', 0.4), ellipse(side * 25, 8, 7, 5));
    fill(INK, ellipse(side * 13, won ? -6 : -2, 5.6, 8));
    fill('#FFFFFF', circle(side * 13 - 1.8, won ? -9 : -5, 2.4));
    context.strokeStyle = INK;
    context.lineWidth = 3.4;
    context.stroke(
      newPath(won ? `M${side * 7} -19 Q${side * 13} -23 ${side * 20} -18` : `M${side * 6} -17 L${side * 19} -12`),
    );
  }
  if (won) {
    fill('#7A1634', newPath('M-17 8 Q0 13 17 8 Q14 27 0 27 Q-14 27 -17 8 Z'));
    fill('#FF6A62', ellipse(0, 22, 8, 4.4));
    return;
  }
  context.stroke(newPath('M-11 21 Q0 10 11 21'));
  fill('#4CB8F6', newPath('M20 6 C27 16 26 23 20 23 C14 23 13 16 20 6 Z'));
  fill('#D8F2FF', circle(18, 17, 1.8));
}

function crown(paper: Paper): void {
  const shape = polygon([
    [-24, 10],
    [-28, -15],
    [-13, -4],
    [0, -21],
    [13, -4],
    [28, -15],
    [24, 10],
  ]);
  solid(paper, grow(shape, 2), {
    at: [X, 27, 0.95, 0],
    fill: GOLD,
    wall: '#C4570F',
    inkWidth: 3.6,
    depth: 2,
    edge: 6,
    after: (context) => {
      context.fillStyle = '#F4513F';
      for (const x of [-14, 0, 14]) context.fill(circle(x, 4, 3.2));
    },
  });
}

const icon = (won: boolean): Draw =>
  drawing(119, 159, (paper) => {
    head(paper, won);
    if (won) crown(paper);
  });

export const winIcon = icon(true);
export const loseIcon = icon(false);

export const RESULT = { w: 216, h: 84 };
const result = (text: string, size: number, look: WordLook): Draw =>
  drawing(RESULT.w, RESULT.h, (paper) =>
    word(paper, text, RESULT.w / 2, 68, {
      ...look,
      warp: undefined,
      size,
      keyWidth: 3,
      inkWidth: 5,
      depth: [0, 6],
      edge: 5,
      shadow: 0,
    }),
  );
/** The words on the lower part of the faces. */
export const winWord = result('WIN!', 84, MESSAGE.win);
export const loseWord = result('LOST', 84, MESSAGE.loss);
