import { grid, type Recipe } from '../../../art/recipe.ts';
import { burst, sparks } from '../../../art/ui/firework.ts';
import { inMiddle } from '../../../art/ui/race/middle.ts';
import { type PuffLook, puffFrames, tyreSmoke } from '../../../art/world/effects/puff.ts';

/** Thin smoke, so that the cars behind it are visible. */
const smoke: PuffLook = { ...tyreSmoke, thick: 0.55 };
/** Flat smoke that disappears quickly. */
const exhaust: PuffLook = { ...smoke, seed: 'exhaust', size: 0.42, spread: 0.5, rise: 0.08, clouds: 9 };

const SPARKS = sparks('finish', [
  [9, 24, 1.5, '#4CC7F4'],
  [12, 40, 1.6, '#FF5D9E'],
  [15, 54, 1.7, '#FFC93A'],
]);

export default [
  grid({ file: 'images/exhaust_111x40.png', w: 111, h: 40, columns: 4, frames: puffFrames(exhaust, 111, 40, 11) }),
  grid({ file: 'images/smoke_81x83.webp', w: 81, h: 83, columns: 5, frames: puffFrames(smoke, 81, 83, 13) }),
  grid({
    file: 'images/firework_145x131.png',
    w: 145,
    h: 131,
    columns: 5,
    frames: Array.from({ length: 13 }, (_, i) => inMiddle(145, 131, burst(131, SPARKS, i, 13))),
  }),
] satisfies Recipe[];
