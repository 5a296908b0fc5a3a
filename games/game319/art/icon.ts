import { gameIcon } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { emblem } from './parts/emblem.ts';

export default [gameIcon(['#5CC8FF', '#1A57AE'], emblem)] satisfies Recipe[];
