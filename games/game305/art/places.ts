import { picture, type Recipe } from '../../../art/recipe.ts';
import { courtOnCanvas, H, W } from './parts/court.ts';
import { lobby } from './parts/lobby.ts';
import { AROUND, blendOut, surroundings } from './parts/surroundings.ts';

export default [
  picture('sprites/bg_game.jpg', W, H, () => blendOut(courtOnCanvas(), { sides: 40, ends: 90 }), { quality: 82 }),
  picture('sprites/bg_menu.jpg', W, H, lobby, { quality: 82 }),
  picture('sprites/bg_around.jpg', AROUND.w, AROUND.h, surroundings, { quality: 74 }),
] satisfies Recipe[];
