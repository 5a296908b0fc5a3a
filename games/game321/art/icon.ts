import { gameIcon } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { emblem } from './parts/emblem.ts';

export default [gameIcon(['#7FC8FF', '#1F6FD8'], emblem)] satisfies Recipe[];
