import { picture, type Recipe } from '../../../art/recipe.ts';
import { drawing } from '../../../art/ui/index.ts';
import { beams } from './parts/beams.ts';
import { logo } from './parts/signs.ts';

// What is seen while the game loads: light, for all else waits behind it.

export default [
  picture('img/bg.png', 800, 500, () => beams({ beyondX: 0, beyondY: 0, k: 1 }), { quality: 70 }),
  picture('img/mbSplash.png', 429, 192, drawing(429, 192, logo), { quality: 80 }),
] satisfies Recipe[];
