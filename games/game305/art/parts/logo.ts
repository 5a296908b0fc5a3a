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

/** A real ball with the contour that all lettering has, and its shadow. */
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

/** The trail of a throw, towards the right. */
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

export const logo = drawing(640, 440, (paper) => {
  speedLines(paper);
  centred(
    paper,
    'SWIPE',
    330,
    96,
    92,
    {
      face: ['#FFFFFF', '#CFEBFF', '#6CC3FF'],
      body: ['#1F5FD0', '#142C78'],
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
      body: ['#D23A12', '#741B1E'],
    },
    climb(0.03),
  );
  centred(paper, 'BASKET', 320, 247, 164, {
    face: ['#FFF0A8', '#FFB22E', '#F8650F'],
    body: ['#B02A0C', '#651322'],
  });
});
