import { pictures } from '../../../art/board-games/files.ts';
import { chessPicture } from '../../../art/board-games/pictures.ts';
import { APART, squareGame } from '../../../art/board-games/square.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { BUTTONS } from './parts/buttons.ts';
import { logo } from './parts/logo.ts';

const numbers = Array.from({ length: 12 }, (_, i) => i + 1);
/** Numbers of the knights' pictures, which show the style of a set best. */
const KNIGHTS = [5, 6] as const;

export default [
  pictures({ ...squareGame({ draw: chessPicture, numbers, shown: KNIGHTS }), ...BUTTONS, ...logo }, APART),
] satisfies Recipe[];
