import type { Recipe } from '../../../art/recipe.ts';
import { ballLight, numberSpot, solidBall, stripedBall, tiltOf } from '../../../art/world/balls/billiard-layers.ts';
import { CLOTH, STRIPE_FRAMES } from './parts/balls.ts';
import { file } from './parts/files.ts';

const list = <T>(length: number, make: (i: number) => T) => Array.from({ length }, (_, i) => make(i));
const striped = [9, 10, 11, 12, 13, 14, 15] as const;

// Flat colours with soft edges: a palette is enough.
export default [
  file(
    'solidsSpriteSheet',
    list(9, (n) => () => solidBall(n, 48)),
  ),
  ...striped.map((n) =>
    file(
      `ballSpriteSheet${n}`,
      list(STRIPE_FRAMES, (frame) => () => stripedBall(n, 50, tiltOf(frame, STRIPE_FRAMES))),
    ),
  ),
  file(
    'spotSpriteSheet',
    list(16, (n) => () => numberSpot(n, 38)),
  ),
  file('shade', () => ballLight(72, CLOTH), { colours: 'all' }),
] satisfies Recipe[];
