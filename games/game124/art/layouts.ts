import { data, type Recipe } from '../../../art/recipe.ts';
import { CARS } from '../../../art/world/vehicles/side/cars/index.ts';

/** Positions of each car's parts. The game draws the cars from these parts. */
const rows = CARS.map(({ layout: { exhaust, ground, brakes, wheels, shadow, wheel } }) => ({
  xExhaust: exhaust[0],
  yExhaust: exhaust[1],
  yGround: ground,
  xBrakes: brakes[0],
  yBrakes: brakes[1],
  yWheels: wheels[0],
  xLeftWheel: wheels[1],
  xRightWheel: wheels[2],
  xShadow: shadow[0],
  yShadow: shadow[1],
  wheelScale: wheel,
}));

export default [data('tables/carLayouts.json', () => `${JSON.stringify(rows, null, 2)}\n`)] satisfies Recipe[];
