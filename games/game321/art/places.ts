import { picture, type Recipe } from '../../../art/recipe.ts';
import { around, aroundSize } from '../../../art/world/places/around.ts';
import { HERO, hero, menuPicture } from './parts/menu.ts';
import { CANVAS, range, WIDE_RANGE } from './parts/range.ts';

export default [
  picture('sprites/bg_game.jpg', CANVAS.w, CANVAS.h, range, { quality: 86 }),
  picture('sprites/bg_menu.jpg', CANVAS.w, CANVAS.h, menuPicture, { quality: 84 }),
  picture('sprites/hero.webp', HERO, HERO, hero, { quality: 86 }),
  picture('sprites/bg_around.jpg', ...aroundSize(WIDE_RANGE), () => around(WIDE_RANGE), { quality: 74 }),
] satisfies Recipe[];
