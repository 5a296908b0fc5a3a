import { picture, type Recipe } from '../../../art/recipe.ts';
import { aroundSize } from '../../../art/world/places/around.ts';
import { hero, STADIUM, stadiumAround } from './parts/hero.ts';
import { behindGoal, GOAL, PITCH, pitch, pitchAround } from './parts/pitch.ts';

export default [
  picture('sprites/bg_menu.jpg', STADIUM.w, STADIUM.h, hero),
  picture('sprites/bg_game.jpg', PITCH.w, PITCH.h, pitch, { quality: 84 }),
  picture('sprites/goal_upper.jpg', GOAL.w, GOAL.h, () => behindGoal(true), { quality: 84 }),
  picture('sprites/goal_lower.jpg', GOAL.w, GOAL.h, () => behindGoal(false), { quality: 84 }),
  picture('sprites/menu_around.jpg', ...aroundSize(STADIUM), stadiumAround, { quality: 74 }),
  picture('sprites/game_around.jpg', ...aroundSize(PITCH), pitchAround, { quality: 74 }),
] satisfies Recipe[];
