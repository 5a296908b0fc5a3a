import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { motorbike } from '../../../art/world/index.ts';
import { BIKES } from './parts/bikes.ts';

export default [
  gameIcon(['#A6EBFF', '#1F86CF'], (paper) =>
    putThing(paper, motorbike(440, 380, { ...BIKES[0], above: 0.12, noShadow: true, lean: 0.1 }), 50, 53, 92),
  ),
] satisfies Recipe[];
