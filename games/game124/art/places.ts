import { picture, type Recipe } from '../../../art/recipe.ts';
import { garage } from '../../../art/world/places/garage.ts';
import { once } from '../../../art/world/places/period.ts';
import { city, coast, harbour, type RoadsideLook, roadside } from '../../../art/world/places/roadside.ts';
import { ASPHALT, roadBands } from '../../../art/world/places/side-road.ts';

const backdrop = (look: RoadsideLook, place: number): Recipe =>
  picture(`images/roadBg${place}.jpg`, 800, 203, () => once(roadside(look), 800, 203), { quality: 86 });

export default [
  picture('images/garageBg.jpg', 700, 450, () => garage(), { quality: 86 }),
  picture('images/road.jpg', 700, 1000, () => once(roadBands(ASPHALT), 700, 1000), { quality: 84 }),
  ...[city, coast, harbour].map(backdrop),
] satisfies Recipe[];
