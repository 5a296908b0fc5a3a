import { picture, type Recipe } from '../../../art/recipe.ts';
import { MAP } from '../rules/tables.ts';
import { mapPicture } from './parts/map.ts';

export default [
  picture('images/map.webp', MAP.width, MAP.height, () => mapPicture(), { quality: 80 }),
] satisfies Recipe[];
