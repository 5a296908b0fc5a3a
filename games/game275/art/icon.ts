import { gameIcon } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { emblem } from './parts/emblem.ts';

export default [gameIcon(['#8EDB6A', '#2E8A3C'], emblem)] satisfies Recipe[];
