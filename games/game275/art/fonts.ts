import { readFileSync } from 'node:fs';
import { fontFile } from '../../../art/base/fonts.ts';
import { data, type Recipe } from '../../../art/recipe.ts';

// The fonts of texts that aren't part of a picture: one for messages, one for the numbers of the score.
export default [
  data('fonts/panel-caps.woff2', () => readFileSync(fontFile('Lilita One', 'woff2'))),
  data('fonts/hud-digits.woff2', () => readFileSync(fontFile('Russo One', 'woff2'))),
] satisfies Recipe[];
