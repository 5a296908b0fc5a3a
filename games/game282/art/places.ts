import { picture, type Recipe } from '../../../art/recipe.ts';
import { aroundSize } from '../../../art/world/places/around.ts';
import { BAR, hero, heroAround } from './parts/hero.ts';
import { CANVAS } from './parts/plan.ts';
import { ROOM, room, roomAround } from './parts/room.ts';

export default [
  picture('sprites/bg_menu.webp', CANVAS.w, CANVAS.h, hero, { quality: 80 }),
  picture('sprites/menu_around.webp', ...aroundSize(BAR), heroAround, { quality: 76 }),
  picture('sprites/bg_game.webp', CANVAS.w, CANVAS.h, room, { quality: 80 }),
  picture('sprites/game_around.webp', ...aroundSize(ROOM), roomAround, { quality: 76 }),
] satisfies Recipe[];
