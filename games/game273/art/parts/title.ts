import { rgba } from '../../../../art/base/colour.ts';
import { arc, circle, INK, type LetterLook, type Paper, word } from '../../../../art/ui/index.ts';
import { BALLS, shopBall } from './collection.ts';

const LOOK = {
  face: ['#FFFDE0', '#FFD23F', '#F78F1E'],
  body: ['#E0352B', '#7A1230'],
  edge: 8,
  keyWidth: 5,
  inkWidth: 8,
  depth: [0, 15],
} satisfies LetterLook;

/** The game's name. The ball jumps out of the letter U as if out of a cup. */
export const title = (paper: Paper) => {
  const [x, y, r] = [137, 128, 70];
  const context = paper.at();
  context.lineCap = 'round';
  for (const [reach, width] of [
    [92, 9],
    [114, 7],
  ] as const) {
    context.strokeStyle = INK;
    context.lineWidth = width + 9;
    context.stroke(arc(x, y, reach, 200, 262));
    context.strokeStyle = '#ffffff';
    context.lineWidth = width;
    context.stroke(arc(x, y, reach, 200, 262));
  }
  word(paper, 'UPPY', 372, 398, { ...LOOK, size: 222, track: 5 });
  word(paper, 'KEEPY', 458, 196, { ...LOOK, size: 158, track: 4, face: ['#FFFFFF', '#FFF3D6', '#FFD9A0'] });
  context.fillStyle = rgba(INK, 1);
  paper.at().fill(circle(x, y, r + 8));
  const football = shopBall(BALLS[0]!, r * 2 * paper.k);
  paper.putCanvas(football, x, y);
};
