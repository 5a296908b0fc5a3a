import { TAU } from '../../../art/base/maths.ts';
import { type Draw, grid, type Recipe } from '../../../art/recipe.ts';
import { type BallSkin, ball, rolled } from '../../../art/world/index.ts';
import { fireball } from './parts/fireball.ts';
import { leather } from './parts/leather.ts';

const SIZE = 100;
const FRAMES = 18;

/** One turn of a ball thrown with backspin, its upper side towards the thrower. */
const spinning = (kind: BallSkin): Draw[] =>
  Array.from(
    { length: FRAMES },
    (_, i) => () => ball(kind, SIZE, { rotation: rolled((i / FRAMES) * TAU), floor: '#3a4cc0' }),
  );

const sheet = (file: string, kind: BallSkin) =>
  grid({ file, w: SIZE, h: SIZE, columns: 6, quality: 60, frames: spinning(kind) });

export default [sheet('sprites/ball.png', leather), sheet('sprites/ball_bonus.png', fireball)] satisfies Recipe[];
