import { type Canvas, newCanvas } from '../../../art/base/canvas.ts';
import { TAU } from '../../../art/base/maths.ts';
import { type AtlasFrame, grid, type Recipe } from '../../../art/recipe.ts';
import { ball, ballShadow, drawBallShadow, football, rolled } from '../../../art/world/index.ts';

const BALL = 175;
const ROLL = 7;
const FLOOR = '#4f9a34';
/** Size of the waiting ball's picture in pixels, with space for the shadow beside the ball. */
const WAITING = { w: 116, h: 84 };
const RADIUS = 31;

function waitingBall(): Canvas {
  const [canvas, g] = newCanvas(WAITING.w, WAITING.h);
  const [x, y] = [WAITING.w / 2, WAITING.h / 2];
  drawBallShadow(g, x, y + 0.93 * RADIUS, 2 * RADIUS, { flat: 0.3, strength: 0.62 });
  g.drawImage(ball(football(), 4 * RADIUS, { floor: FLOOR }), x - RADIUS, y - RADIUS, 2 * RADIUS, 2 * RADIUS);
  return canvas;
}

/** The shadows of the ball and the goalkeeper, and the ball that waits on the penalty spot. */
export const ballPictures: Record<string, AtlasFrame> = {
  // Flat, because the camera looks across the grass from a low angle.
  ball_shadow: { w: BALL, h: 60, draw: () => ballShadow(BALL, 60, 0.75) },
  start_ball: { ...WAITING, draw: waitingBall },
  keeper_shadow: { w: 160, h: 26, draw: () => ballShadow(160, 26, 0.7) },
};

export default [
  grid({
    file: 'sprites/ball.webp',
    w: BALL,
    h: BALL,
    columns: ROLL,
    quality: 88,
    frames: Array.from(
      { length: ROLL },
      (_, i) => () => ball(football(), BALL, { floor: FLOOR, rotation: rolled((i / ROLL) * TAU, 0) }),
    ),
  }),
] satisfies Recipe[];
