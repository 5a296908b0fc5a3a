import { data, type Recipe } from '../../../art/recipe.ts';
import { levels } from '../levels/pack.ts';
import { FRAMES } from './parts/frames.ts';

export default [data('tables/levels.json', () => levels(FRAMES))] satisfies Recipe[];
