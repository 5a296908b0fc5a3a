import { type Canvas, newCanvas } from '../../../art/base/canvas.ts';
import { TAU } from '../../../art/base/maths.ts';
import { grid, picture, type Recipe } from '../../../art/recipe.ts';
import { ball, ballShadow, football, rolled } from '../../../art/world/index.ts';

const BALL = 175;
const ROLL = 7;
const FLOOR = '#4f9a34';
/** Room for the ball's shadow beside it. */
const WAITING = { w: 116, h: 84 };
const RADIUS = 31;

function waitingBall(): Canvas {
  const [canvas, g] = newCanvas(WAITING.w, WAITING.h);
  const [x, y] = [WAITING.w / 2, WAITING.h / 2];
  g.drawImage(ballShadow(2.4 * RADIUS, 0.7 * RADIUS, 0.8), x - 1.15 * RADIUS, y + 0.62 * RADIUS);
  g.drawImage(ball(football(), 4 * RADIUS, { floor: FLOOR }), x - RADIUS, y - RADIUS, 2 * RADIUS, 2 * RADIUS);
  return canvas;
}

function bodyShadow(): Canvas {
  const [canvas, g] = newCanvas(160, 26);
  g.drawImage(ballShadow(160, 26, 0.7), 0, 0);
  return canvas;
}

export default [
  grid({
    file: 'sprites/ball.png',
    w: BALL,
    h: BALL,
    columns: ROLL,
    frames: Array.from(
      { length: ROLL },
      (_, i) => () => ball(football(), BALL, { floor: FLOOR, rotation: rolled((i / ROLL) * TAU, 0) }),
    ),
  }),
  // Flat, as it lies on the grass before the camera.
  picture('sprites/ball_shadow.png', BALL, 60, () => ballShadow(BALL, 60, 0.75)),
  picture('sprites/start_ball.png', WAITING.w, WAITING.h, waitingBall),
  picture('sprites/keeper_shadow.png', 160, 26, bodyShadow),
] satisfies Recipe[];
