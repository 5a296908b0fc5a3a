import { picture, type Recipe } from '../../../art/recipe.ts';
import { carpet } from './parts/room.ts';

/** Background of the whole page, cropped to fit any window. */
export default [
  picture('assets/img/bgLarge.webp', 1920, 1200, () => carpet(1920, 1200), { quality: 80 }),
] satisfies Recipe[];
