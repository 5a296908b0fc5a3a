import { data, type Recipe } from '../../../art/recipe.ts';
import { teamsTable } from '../rules/teams.ts';

export default (['en', 'de', 'tr'] as const).map((language) =>
  data(`qg_i18n/${language}/teams.json`, () => `${teamsTable(language).toText()}\n`),
) satisfies Recipe[];
