import { picture, type Recipe } from '../../../art/recipe.ts';
import { aroundSize } from '../../../art/world/places/around.ts';
import { BAR, hero, heroAround } from './parts/hero.ts';
import { CANVAS } from './parts/plan.ts';
import { ROOM, room, roomAround } from './parts/room.ts';

export default [
  picture('sprites/bg_menu.jpg', CANVAS.w, CANVAS.h, hero),
  picture('sprites/menu_around.jpg', ...aroundSize(BAR), heroAround, { quality: 74 }),
  picture('sprites/bg_game.jpg', CANVAS.w, CANVAS.h, room, { quality: 84 }),
  picture('sprites/game_around.jpg', ...aroundSize(ROOM), roomAround, { quality: 74 }),
] satisfies Recipe[];
