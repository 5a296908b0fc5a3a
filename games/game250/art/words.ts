import { picture, type Recipe } from '../../../art/recipe.ts';
import { LANGUAGES, WORD_DENSITY, WORD_SHEET } from '../rules/word-places.ts';
import { wordSheet } from './parts/words.ts';

const { w, h } = WORD_SHEET;

export default LANGUAGES.map((language) =>
  picture(`qg_i18n/${language}/images/sprites_2x.webp`, w * WORD_DENSITY, h * WORD_DENSITY, () => wordSheet(language), {
    quality: 82,
  }),
) satisfies Recipe[];
