import { picture, type Recipe } from '../../../art/recipe.ts';
import { countryMap } from '../../../art/world/places/country/map.ts';
import { JOURNEY } from './parts/journey.ts';

export default [
  picture('images/mapBg.webp', 1446, 1111, () => countryMap(1446, 1111, JOURNEY), { quality: 80 }),
] satisfies Recipe[];
