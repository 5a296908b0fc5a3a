import { TAU } from '../../../../art/base/maths.ts';
import type { AtlasFrame, Draw } from '../../../../art/recipe.ts';
import { strip } from '../../../../art/strip.ts';
import { type BallSkin, ball, rolled } from '../../../../art/world/index.ts';

const SIZE = 100;
const FRAMES = 18;

/** The frames of one full turn with backspin: the upper side of the ball turns towards the thrower. */
export function spinning(kind: BallSkin): AtlasFrame {
  const frames = Array.from(
    { length: FRAMES },
    (_, i): Draw =>
      () =>
        ball(kind, SIZE, { rotation: rolled((i / FRAMES) * TAU), floor: '#3a4cc0' }),
  );
  return strip({ w: SIZE, h: SIZE, columns: 6, frames });
}
