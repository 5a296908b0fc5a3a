import { gameIcon } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { emblem } from './parts/emblem.ts';

export default [gameIcon(['#6FC3FF', '#1B5FD0'], emblem)] satisfies Recipe[];
