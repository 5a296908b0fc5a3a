import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { circle, drawing, enlarged, type Paper, slant, solid, wordPicture } from '../../../art/ui/index.ts';
import { CARS } from '../../../art/world/vehicles/side/cars/index.ts';
import type { Paint } from '../../../art/world/vehicles/side/design.ts';
import { RIMS } from '../../../art/world/vehicles/side/rims.ts';
import { wheelPicture } from '../../../art/world/vehicles/side/wheel.ts';

/** A drop of paint, with the colour of its stripes across it. */
const swatch = ({ colour, second }: Paint) =>
  drawing(64, 64, (paper: Paper) =>
    solid(paper, circle(32, 31, 25), {
      fill: colour,
      inkWidth: 2.4,
      edge: 11,
      high: 0.7,
      shadow: 0,
      paint: (context) => {
        if (!second) return;
        context.fillStyle = second;
        context.rotate(-0.5);
        context.fillRect(-40, 35, 110, 13);
        context.rotate(0.5);
      },
    }),
  );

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
    file: 'images/colours.png',
    form: 'table',
    trim: false,
    frames: named(
      'swatch',
      CARS.flatMap((car) => car.paints),
      (paint) => ({ w: 64, h: 64, draw: enlarged(swatch(paint)) }),
    ),
  }),
  atlas({
    file: 'images/wheels.png',
    form: 'table',
    trim: false,
    colours: 'all',
    tolerance: 3,
    frames: named('rim', RIMS, (rim) => ({ w: 72, h: 72, draw: () => wheelPicture(rim, 72) })),
  }),
  atlas({
    file: 'images/carLogos.png',
    form: 'table',
    trim: false,
    frames: named('logo', CARS, ({ name }) => ({
      w: 290,
      h: 62,
      draw: enlarged(wordPicture(name.toUpperCase(), 290, 62, NAME)),
    })),
  }),
] satisfies Recipe[];
