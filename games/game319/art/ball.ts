import { grid, picture, type Recipe } from '../../../art/recipe.ts';
import { glowDisc } from '../../../art/world/effects/glow-disc.ts';
import { ball, ballShadow, football, rolled } from '../../../art/world/index.ts';

/** Size of the ball's picture in pixels. At the gloves, the ball is drawn half as large. */
const BALL = 126;
const TURN = 7;

/** One full rotation towards the camera. */
const frames = Array.from(
  { length: TURN },
  (_, i) => () => ball(football(), BALL, { rotation: rolled((i / TURN) * 2 * Math.PI, 0), pitch: 4, floor: '#3d8f46' }),
);

export default [
  grid({ file: 'sprites/ball.webp', w: BALL, h: BALL, columns: TURN, frames }),
  picture('sprites/ball_shadow.png', 150, 46, () => ballShadow(150, 46, 0.8)),
  picture('sprites/hit.png', 96, 96, () => glowDisc(96), { colours: 'all' }),
] satisfies Recipe[];
