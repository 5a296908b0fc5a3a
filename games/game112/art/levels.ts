import { data, type Recipe } from '../../../art/recipe.ts';
import { DESIGNS } from './parts/designs.ts';
import { compileLevel } from './parts/level.ts';

export default [
  data(
    'tables/tracks.json',
    () => `[\n${DESIGNS.map((design) => JSON.stringify(compileLevel(design))).join(',\n')}\n]\n`,
  ),
] satisfies Recipe[];
