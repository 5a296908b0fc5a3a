import { grid, picture, type Recipe } from '../../../art/recipe.ts';
import { BIKES, bikePicture, bikeSize } from './parts/bikes.ts';
import { frames, SHEETS } from './parts/traffic.ts';

export default [
  ...BIKES.map((_, bike) => {
    const { w, h } = bikeSize(bike);
    return picture(`images/bike${bike}.webp`, w, h, () => bikePicture(bike), { quality: 90 });
  }),
  ...SHEETS.map(({ file, w, h }, sheet) =>
    grid({ file: `images/${file}_${w}x${h}.webp`, quality: 68, w, h, columns: 4, frames: frames(sheet) }),
  ),
] satisfies Recipe[];
