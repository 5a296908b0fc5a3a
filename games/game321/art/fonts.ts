import { readFileSync } from 'node:fs';
import { fontFile } from '../../../art/base/fonts.ts';
import { data, type Recipe } from '../../../art/recipe.ts';

/** The font of all texts that aren't part of a picture. */
export default [data('fonts/arialbold.woff2', () => readFileSync(fontFile('Lilita One', 'woff2')))] satisfies Recipe[];
