import { picture, type Recipe } from '../../../art/recipe.ts';
import { aroundSize } from '../../../art/world/places/around.ts';
import { hero, STADIUM, stadiumAround } from './parts/hero.ts';
import { behindGoal, GOAL, PITCH, pitch, pitchAround } from './parts/pitch.ts';

export default [
  picture('sprites/bg_menu.webp', STADIUM.w, STADIUM.h, hero, { quality: 80 }),
  picture('sprites/bg_game.webp', PITCH.w, PITCH.h, pitch, { quality: 82 }),
  picture('sprites/goal_upper.webp', GOAL.w, GOAL.h, () => behindGoal(true), { quality: 82 }),
  picture('sprites/goal_lower.webp', GOAL.w, GOAL.h, () => behindGoal(false), { quality: 82 }),
  picture('sprites/menu_around.webp', ...aroundSize(STADIUM), stadiumAround, { quality: 76 }),
  picture('sprites/game_around.webp', ...aroundSize(PITCH), pitchAround, { quality: 76 }),
] satisfies Recipe[];
