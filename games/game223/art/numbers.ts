import { newCanvas } from '../../../art/base/canvas.ts';
import { type Draw, grid, type Recipe } from '../../../art/recipe.ts';
import { panelDigits, speedDigits } from '../../../art/ui/race/digits.ts';

/** Moves a digit down, into its slot on the dashboard. */
const lowered =
  (draw: Draw): Draw =>
  async () => {
    const [canvas, context] = newCanvas(29, 55);
    context.drawImage(await draw(), 0, 6);
    return canvas;
  };

export default [
  // Frame 11 is the unit "m" after a distance.
  grid({
    file: 'images/numbers1_28x45.png',
    w: 28,
    h: 45,
    columns: 12,
    frames: panelDigits(28, 45, 44, 1.4),
  }),
  // Frame 10 is shown in place of the gear before the start.
  grid({
    file: 'images/numbers2_29x55.png',
    w: 29,
    h: 55,
    columns: 11,
    frames: speedDigits().map(lowered),
  }),
] satisfies Recipe[];
