import { picture, type Recipe } from '../../../art/recipe.ts';
import { aroundSize } from '../../../art/world/places/around.ts';
import { HERO, hero, menuPicture } from './parts/menu.ts';
import { CANVAS, RANGE, range, rangeAround } from './parts/range.ts';

export default [
  picture('sprites/bg_game.jpg', CANVAS.w, CANVAS.h, range, { quality: 86 }),
  picture('sprites/bg_menu.jpg', CANVAS.w, CANVAS.h, menuPicture, { quality: 84 }),
  picture('sprites/hero.webp', HERO, HERO, hero, { quality: 86 }),
  picture('sprites/bg_around.jpg', ...aroundSize(RANGE), rangeAround, { quality: 74 }),
] satisfies Recipe[];
