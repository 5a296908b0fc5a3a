import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { enlarged, slant, wordPicture } from '../../../art/ui/index.ts';
import { swatch } from '../../../art/ui/race/swatch.ts';
import { CARS } from '../../../art/world/vehicles/side/cars/index.ts';
import { RIMS } from '../../../art/world/vehicles/side/rims.ts';
import { wheelPicture } from '../../../art/world/vehicles/side/wheel.ts';

const named = <One>(name: string, list: readonly One[], frame: (one: One) => AtlasFrame) =>
  Object.fromEntries(list.map((one, i) => [`${name}${i}`, frame(one)]));

const NAME = {
  warp: slant(0.16),
  face: ['#FFFFFF', '#CFE6FF', '#7FB4FF'],
  body: ['#2B49B8', '#182566'] as const,
  depth: [0, 8] as const,
  keyWidth: 0,
  inkWidth: 7,
};

export default [
  atlas({
    file: 'images/colours.webp',
    quality: 74,
    trim: false,
    frames: named(
      'swatch',
      CARS.flatMap((car) => car.paints),
      (paint) => ({ w: 64, h: 64, draw: enlarged(swatch(paint)) }),
    ),
  }),
  atlas({
    file: 'images/wheels.webp',
    trim: false,
    quality: 88,
    frames: named('rim', RIMS, (rim) => ({ w: 72, h: 72, draw: () => wheelPicture(rim, 72) })),
  }),
  atlas({
    file: 'images/carLogos.webp',
    quality: 88,
    trim: false,
    frames: named('logo', CARS, ({ name }) => ({
      w: 290,
      h: 62,
      draw: enlarged(wordPicture(name.toUpperCase(), 290, 62, NAME)),
    })),
  }),
] satisfies Recipe[];
