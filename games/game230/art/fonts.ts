import { readFileSync } from 'node:fs';
import { fontFile } from '../../../art/base/fonts.ts';
import { data, type Recipe } from '../../../art/recipe.ts';

// The face of the few numbers that are written as text.

export default [data('fonts/GameSans.woff', () => readFileSync(fontFile('Lilita One')))] satisfies Recipe[];
