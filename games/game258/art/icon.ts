import { gameIcon } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { emblem } from './parts/emblem.ts';

export default [gameIcon(['#8BE04E', '#1F8A3C'], emblem)] satisfies Recipe[];
