import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { AT_REST, ball, chain, drawBallShadow, turnY, turnZ } from '../../../../art/world/index.ts';
import { blendOut } from '../../../../art/world/places/around.ts';
import { courtOnCanvas, eraseWords, H, surroundings, W, wordless } from './court.ts';
import { leather } from './leather.ts';

// Balls on both sides of the play button: middle, size and angle. Wide windows crop the lower edge of this picture and
// show more of the hall beside it, so no ball touches an edge.
const BALLS = [
  { x: 100, y: 1088, size: 150, turn: -0.5 },
  { x: 642, y: 1078, size: 122, turn: 1.4 },
  { x: 606, y: 1136, size: 76, turn: 0.5 },
];

/** Darkens the hall, so that title and buttons stand out. */
function dim(hall: Canvas): Canvas {
  const g = hall.getContext('2d');
  g.globalCompositeOperation = 'multiply';
  g.fillStyle = '#7b84c4';
  g.fillRect(0, 0, hall.width, hall.height);
  g.globalCompositeOperation = 'source-over';
  return hall;
}

export const lobbyAround = (): Canvas => dim(surroundings());

/** The background of the menu: the same hall, blurred, with balls on the floor. */
export function lobby(): Canvas {
  const [canvas, g] = newCanvas(W, H);
  const hall = courtOnCanvas();
  // Remove the words on the boards, because the logo and the best score would cover parts of them.
  eraseWords(hall);
  // Draw the hall larger than the picture, because a blur fades towards the edges.
  g.filter = 'blur(5px)';
  g.drawImage(hall, -12, -22, W + 24, H + 44);
  g.filter = 'none';
  g.globalCompositeOperation = 'multiply';
  const behindTitle = g.createRadialGradient(W / 2, 640, 60, W / 2, 640, 620);
  behindTitle.addColorStop(0, '#8f98d8');
  behindTitle.addColorStop(1, '#ffffff');
  g.fillStyle = behindTitle;
  g.fillRect(0, 0, W, H);
  blendOut(dim(canvas), dim(wordless()), { sides: 150, ends: 200 });
  for (const { x, y, size, turn } of BALLS) {
    drawBallShadow(g, x, y + size * 0.46, size, { strength: 0.6 });
    const rotation = chain(turnZ(turn), turnY(turn), AT_REST);
    g.drawImage(ball(leather, size, { rotation, floor: '#2c3cae' }), x - size / 2, y - size / 2);
  }
  return canvas;
}
