import { picture, type Recipe } from '../../../art/recipe.ts';
import { court, H, W } from './parts/court.ts';
import { lobby } from './parts/lobby.ts';

export default [
  picture('sprites/bg_game.jpg', W, H, court, { quality: 82 }),
  picture('sprites/bg_menu.jpg', W, H, lobby, { quality: 82 }),
] satisfies Recipe[];
