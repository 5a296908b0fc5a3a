import { pictures } from '../../../art/board-games/files.ts';
import { INTERFACE } from '../../../art/board-games/menus/interface.ts';
import { draughtsPicture } from '../../../art/board-games/pictures.ts';
import { APART, squareGame } from '../../../art/board-games/square.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { COLOURS } from './parts/colours.ts';
import { logo } from './parts/logo.ts';

const MEN = { black: 1, white: 2 };
const KINGS = { black: 11, white: 12 };
const board = squareGame({
  draw: draughtsPicture,
  numbers: [MEN.black, MEN.white, KINGS.black, KINGS.white],
  shown: [MEN.white, MEN.black],
});
const panel = { menu_1a: INTERFACE.menu_1!, undo_1a: INTERFACE.undo_1! };

export default [pictures({ ...board, ...panel, ...COLOURS, ...logo }, APART)] satisfies Recipe[];
