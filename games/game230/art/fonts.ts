import { readFileSync } from 'node:fs';
import { fontFile, trueType } from '../../../art/base/fonts.ts';
import { data, type Recipe } from '../../../art/recipe.ts';

// The face of the few numbers that are written as text.

export default [
  data('fonts/GameSans.woff', () => readFileSync(fontFile('Lilita One'))),
  data('fonts/GameSans.ttf', () => trueType('Lilita One')),
] satisfies Recipe[];
