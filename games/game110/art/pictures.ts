import { atlas, type Recipe } from '../../../art/recipe.ts';
import { FRAMES } from './parts/frames.ts';

/** Boards; faces and what is shown large; what is seen during play. Buttons remain. */
const APART = [
  /^(board|no3D)/,
  /^(player[12Y]|robot[123]$|turnLight|rays|glow|cup$|wellDone|.*Wins|draw)/,
  /^(table|frameLight|cell|gold|pale|sign|spare|strike|.*Turn$|swipe|mouse|arrow|pause$)/,
];

export default [
  atlas({ file: 'img/pictures.webp', form: 'table', quality: 90, apart: APART, frames: FRAMES }),
] satisfies Recipe[];
