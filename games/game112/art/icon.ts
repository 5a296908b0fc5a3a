import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { puff, tyreSmoke } from '../../../art/world/effects/puff.ts';
import { RACERS } from '../../../art/world/vehicles/racers/kinds/index.ts';
import { heroCar } from './parts/garage.ts';

export default [
  gameIcon(['#C8F58A', '#2B8F4E'], (paper) => {
    for (const [x, y, size, age] of [
      [16, 62, 40, 0.5],
      [30, 74, 38, 0.4],
      [24, 84, 30, 0.3],
    ] as const)
      putThing(paper, puff(tyreSmoke, 130, 130, age), x, y, size);
    putThing(paper, heroCar(RACERS[0], 0.9), 54, 54, 88, -0.06);
  }),
] satisfies Recipe[];
