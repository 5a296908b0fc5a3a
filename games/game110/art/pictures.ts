import { atlas, type Recipe } from '../../../art/recipe.ts';
import { FRAMES } from './parts/frames.ts';

/**
 * The pictures that match a pattern get their own file. The files are in the order in which players need them: title,
 * choices, match. All other pictures, for pause and result, are in the main file.
 */
const APART = [
  /^(title|play|twoPlayers|solo|sound(On|Off))$/,
  /^(board(Versus|Length)|easy|medium|hard|frames(5|10)|start$|back$)/,
  /^(table|frameLight|cell|gold|pale|sign|spare|strike|.*Turn$|swipe|mouse|arrow|pause$|player(You|[12])$|robot[123]$|turnLight|glow)/,
];

export default [atlas({ file: 'img/pictures.webp', quality: 88, apart: APART, frames: FRAMES })] satisfies Recipe[];
