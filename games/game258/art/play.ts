import type { Canvas } from '../../../art/base/canvas.ts';
import { type Draw, grid, picture, type Recipe } from '../../../art/recipe.ts';
import { circle, drawing } from '../../../art/ui/index.ts';
import { rollingFrames } from '../../../art/world/balls/from-above.ts';
import { glowDisc } from '../../../art/world/effects/glow-disc.ts';
import { ball, ballShadow, football } from '../../../art/world/index.ts';
import { KEEPER_FRAME, KEEPERS } from './parts/keepers.ts';
import { TOKEN_HEIGHT, TOKENS, token } from './parts/tokens.ts';

const BALL = 60;
/** The ball as it rolls is drawn finer: on most phones a unit is more than a pixel. */
const FINE = 1.5 * BALL;
const TURN = 16;
const POINT = 40;

let rolled: Canvas[] | undefined;
const rolling = Array.from(
  { length: TURN },
  (_, i): Draw =>
    () => {
      rolled ??= rollingFrames(football(), FINE, TURN);
      return rolled[i]!;
    },
);

/** A token breathes, and a light runs over it. */
const tokens = Object.entries(TOKENS).map(([name, look]) => {
  const columns = name === 'super_shot' || name === 'double_balls' ? 3 : 5;
  const count = columns === 3 ? 9 : 10;
  const frames = Array.from({ length: count }, (_, i) =>
    drawing(look.w, TOKEN_HEIGHT, (paper) => token(paper, [look.w / 2, TOKEN_HEIGHT / 2, 0.94], look, i / count)),
  );
  return grid({ file: `sprites/${name}.png`, w: look.w, h: TOKEN_HEIGHT, columns, frames });
});

export default [
  picture('sprites/ball.png', BALL, BALL, () => ball(football(), BALL, { pitch: 64, floor: '#3d8f46' })),
  grid({ file: 'sprites/ball_rolling.png', w: FINE, h: FINE, columns: 8, frames: rolling }),
  picture('sprites/ball_shadow.png', 90, 90, () => ballShadow(90, 90, 0.8)),
  picture('sprites/ball_trajectory.png', 64, 64, () => glowDisc(64), { colours: 'all' }),
  ...Object.entries(KEEPERS).map(([name, frames]) =>
    grid({ file: `sprites/${name}.png`, ...KEEPER_FRAME, columns: 3, frames }),
  ),
  ...tokens,
  // A goal still to be scored, and one that was.
  picture(
    'sprites/point_1.png',
    POINT,
    POINT,
    drawing(POINT, POINT, (paper) => {
      const g = paper.at([POINT / 2, POINT / 2]);
      g.fillStyle = 'rgba(8,20,44,.5)';
      g.fill(circle(0, 0, 16));
      g.strokeStyle = 'rgba(255,255,255,.62)';
      g.lineWidth = 2.5;
      g.stroke(circle(0, 0, 16));
    }),
  ),
  picture('sprites/point_2.png', POINT, POINT, () => ball(football(), POINT, { floor: '#3d8f46' })),
] satisfies Recipe[];
