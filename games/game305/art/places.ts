import { picture, type Recipe } from '../../../art/recipe.ts';
import { aroundSize, blendOut } from '../../../art/world/places/around.ts';
import { courtOnCanvas, H, HALL, surroundings, W } from './parts/court.ts';
import { lobby } from './parts/lobby.ts';

export default [
  picture('sprites/bg_game.jpg', W, H, () => blendOut(courtOnCanvas(), surroundings(), { sides: 40, ends: 90 }), {
    quality: 82,
  }),
  picture('sprites/bg_menu.jpg', W, H, lobby, { quality: 82 }),
  picture('sprites/bg_around.jpg', ...aroundSize(HALL), surroundings, { quality: 74 }),
] satisfies Recipe[];
