import { readFileSync } from 'node:fs';
import { fontFile } from '../../../art/base/fonts.ts';
import { data, type Recipe } from '../../../art/recipe.ts';

/** The font of all texts that the game writes itself. Its only weight is used for bold text, too. */
const STYLE = '@font-face { font-family: "match-caps"; font-weight: 100 900; src: url("match-caps.woff2"); }\n';

export default [
  data('fonts/match-caps.woff2', () => readFileSync(fontFile('Lilita One', 'woff2'))),
  data('fonts/match-caps.css', () => STYLE),
] satisfies Recipe[];
