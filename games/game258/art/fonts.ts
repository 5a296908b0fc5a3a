import { readFileSync } from 'node:fs';
import { fontFile } from '../../../art/base/fonts.ts';
import { data, type Recipe } from '../../../art/recipe.ts';

/** The face of all texts that the game writes itself. */
export default [
  data('fonts/comfortaabold.woff2', () => readFileSync(fontFile('Lilita One', 'woff2'))),
] satisfies Recipe[];
