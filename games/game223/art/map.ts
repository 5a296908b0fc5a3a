import { picture, type Recipe } from '../../../art/recipe.ts';
import { autumn, blossom, lake, meadow, vineyard } from '../../../art/world/places/country/lands.ts';
import { countryMap } from '../../../art/world/places/country/map.ts';

// Each page of the career shows another part of this map. Some pages mirror it.
const [W, H] = [1180, 840];

/**
 * Points of a path that runs across the map and back, row by row. They are so close that land covers the whole picture.
 */
const stops = Array.from({ length: 5 }, (_, row) => {
  const way = Array.from({ length: 7 }, (_, i): [number, number] => [
    60 + i * 177,
    70 + row * 175 + 34 * Math.sin(i * 1.9 + row * 2.3),
  ]);
  return row % 2 ? way.reverse() : way;
}).flat();

export default [
  picture(
    'images/mapBg.jpg',
    W,
    H,
    () =>
      countryMap(W, H, {
        stops,
        lands: [meadow, vineyard, autumn, blossom, lake],
        peaks: [12, 16, 14, 18, 20],
        isOverhead: true,
      }),
    { quality: 80 },
  ),
] satisfies Recipe[];
