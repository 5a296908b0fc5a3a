import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { AT_REST, ball, chain, drawBallShadow, turnY, turnZ } from '../../../../art/world/index.ts';
import { court, H, W } from './court.ts';
import { leather } from './leather.ts';

// On both sides of the play button and below it: middle, size, how it lies. The floor in front of them stays free,
// because tall screens show it twice.
const BALLS = [
  { x: 614, y: 1192, size: 92, turn: 0.5 },
  { x: 74, y: 1146, size: 160, turn: -0.5 },
  { x: 706, y: 1154, size: 146, turn: 1.4 },
];

/** The same hall before the game, out of focus, with balls to take. */
export function lobby(): Canvas {
  const [canvas, g] = newCanvas(W, H);
  const hall = court();
  // Drawn larger than the picture: a blur pales towards the edges of what it has.
  g.filter = 'blur(5px)';
  g.drawImage(hall, -12, -22, W + 24, H + 44);
  g.filter = 'none';
  g.globalCompositeOperation = 'multiply';
  const dim = g.createRadialGradient(W / 2, 640, 60, W / 2, 640, 620);
  dim.addColorStop(0, '#6d78c4');
  dim.addColorStop(1, '#c3cbff');
  g.fillStyle = dim;
  g.fillRect(0, 0, W, H);
  g.globalCompositeOperation = 'source-over';
  for (const { x, y, size, turn } of BALLS) {
    drawBallShadow(g, x, y + size * 0.46, size, { strength: 0.6 });
    const rotation = chain(turnZ(turn), turnY(turn), AT_REST);
    g.drawImage(ball(leather, size, { rotation, floor: '#2c3cae' }), x - size / 2, y - size / 2);
  }
  return canvas;
}
