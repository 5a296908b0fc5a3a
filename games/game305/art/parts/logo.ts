import { chance } from '../../../../art/base/chance.ts';
import { rgba } from '../../../../art/base/colour.ts';
import {
  bulge,
  circle,
  climb,
  drawing,
  glyphs,
  INK,
  type LetterLook,
  letters,
  type Paper,
  roundRect,
  SHADOW,
  shaded,
  slant,
} from '../../../../art/ui/index.ts';
import { ball } from '../../../../art/world/index.ts';
import { leather } from './leather.ts';

const BUILD = { keyWidth: 4.2, inkWidth: 7, edge: 8, depth: [0, 14] } satisfies LetterLook;

/** A ball with the same dark outline as the letters, and its shadow. */
export function inkedBall(paper: Paper, x: number, y: number, r: number, ink: number): void {
  const context = paper.at();
  context.save();
  context.filter = `blur(${4 * paper.k}px)`;
  context.fillStyle = rgba(SHADOW, 0.45);
  context.fill(circle(x + 2, y + r * 0.1, r + ink));
  context.restore();
  context.fillStyle = INK;
  context.fill(circle(x, y, r + ink));
  context.fill(circle(x, y + ink * 0.6, r + ink));
  paper.putCanvas(ball(leather, Math.round(2 * r * paper.k), { fine: 2 }), x, y);
}

/** Speed lines of a throw to the right. */
function speedLines(paper: Paper): void {
  const context = paper.at();
  for (const [x, y, length, height] of [
    [190, 44, 92, 12],
    [180, 67, 140, 16],
    [172, 90, 74, 11],
  ] as const) {
    context.fillStyle = shaded(context, 0, 0, [rgba('#FF8A2A', 0), '#FFB03A'], x - length, x - 10);
    context.fill(roundRect(x - length, y - height / 2, length, height, height / 2));
  }
}

function centred(paper: Paper, text: string, x: number, y: number, size: number, look: LetterLook, warp = bulge(0.07)) {
  const line = glyphs(text, { size, track: 3, warp });
  letters(paper, line.shapes, x - line.width / 2, y, { ...BUILD, ...look });
}

/** Gives a word the surface of a ball, with one seam through all letters. */
const hide: LetterLook['paint'] = (context, [left, top, right, bottom]) => {
  const grain = chance('leather title');
  for (let y = top, row = 0; y < bottom; y += 5, row++)
    for (let x = left + (row % 2) * 2.9; x < right; x += 5.8) {
      context.fillStyle = rgba(grain.range(0, 1) < 0.5 ? '#7a2408' : '#ffc08a', 0.3);
      context.fill(circle(x + grain.range(-0.8, 0.8), y + grain.range(-0.8, 0.8), 1.25));
    }
  context.strokeStyle = '#2a1420';
  context.lineWidth = 6;
  const middle = (top + bottom) / 2;
  context.beginPath();
  context.moveTo(left - 10, middle - 20);
  context.quadraticCurveTo((left + right) / 2, middle + 40, right + 10, middle - 20);
  context.stroke();
};

export const logo = drawing(640, 440, (paper) => {
  speedLines(paper);
  centred(
    paper,
    'SWIPE',
    330,
    96,
    92,
    {
      face: ['#FFFFFF', '#FFF3D6', '#F9D9A4'],
      to: '#D8934A',
      body: ['#B02A0C', '#651322'],
      depth: [0, 9],
      keyWidth: 3,
      inkWidth: 6,
      edge: 6,
    },
    slant(0.22),
  );
  inkedBall(paper, 142, 345, 66, 7);
  centred(
    paper,
    'BALL',
    386,
    402,
    168,
    {
      face: ['#FFFFFF', '#FFF3D6', '#F9D9A4'],
      to: '#D8934A',
      body: ['#B02A0C', '#651322'],
    },
    climb(0.03),
  );
  centred(paper, 'BASKET', 320, 247, 164, {
    face: ['#FF9A4A', '#F06A22', '#C9430E'],
    body: ['#8E260C', '#4A0E1E'],
    paint: hide,
  });
});
