import { grid, type Recipe } from '../../../art/recipe.ts';
import { panelDigits, speedDigits } from '../../../art/ui/race/digits.ts';

export default [
  // Frame 10 stands between the number of a race and the number of all races. Frame 11 follows a distance.
  grid({
    file: 'images/numbers1_26x38.png',
    w: 26,
    h: 38,
    columns: 12,
    frames: panelDigits(26, 38, 38, 1.3),
  }),
  // Frame 10 shows the gear before the start.
  grid({
    file: 'images/numbers2_29x55.png',
    w: 29,
    h: 55,
    columns: 11,
    frames: speedDigits(),
  }),
] satisfies Recipe[];
