import { picture, type Recipe } from '../../../art/recipe.ts';
import { aroundSize } from '../../../art/world/places/around.ts';
import { goalmouthPicture, MENU, menuAround } from './parts/goalmouth.ts';
import { goal, PITCH, pitch, pitchAround } from './parts/pitch.ts';
import { PLAN } from './parts/view.ts';

export default [
  picture('sprites/bg_game.jpg', PLAN.w, PLAN.h, pitch, { quality: 84 }),
  picture('sprites/game_around.jpg', ...aroundSize(PITCH), pitchAround, { quality: 74 }),
  picture('sprites/goal.webp', PLAN.w, PLAN.h, goal, { quality: 84 }),
  picture('sprites/bg_menu.jpg', MENU.w, MENU.h, goalmouthPicture, { quality: 76 }),
  picture('sprites/menu_around.jpg', ...aroundSize(MENU), menuAround, { quality: 74 }),
] satisfies Recipe[];
