import { picture, type Recipe } from '../../../art/recipe.ts';
import { aroundSize, blendOut } from '../../../art/world/places/around.ts';
import { courtOnCanvas, H, HALL, surroundings, W } from './parts/court.ts';
import { lobby, lobbyAround } from './parts/lobby.ts';

export default [
  picture('sprites/bg_menu.webp', W, H, lobby, { quality: 80 }),
  picture('sprites/menu_around.webp', ...aroundSize(HALL), lobbyAround, { quality: 76 }),
  picture('sprites/bg_game.webp', W, H, () => blendOut(courtOnCanvas(), surroundings(), { sides: 40, ends: 90 }), {
    quality: 82,
  }),
  picture('sprites/bg_around.webp', ...aroundSize(HALL), surroundings, { quality: 76 }),
] satisfies Recipe[];
