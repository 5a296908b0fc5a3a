import { picture, type Recipe } from '../../../art/recipe.ts';
import { carpet } from './parts/room.ts';

/** Lies behind the whole page, cut to any window. */
export default [
  picture('assets/img/bgLarge.png', 1920, 1200, () => carpet(1920, 1200), { colours: 'all', tolerance: 2 }),
] satisfies Recipe[];
