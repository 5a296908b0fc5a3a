import { newCanvas } from '../../../art/base/canvas.ts';
import { type Draw, grid, type Recipe } from '../../../art/recipe.ts';
import { digitFrames } from '../../../art/ui/index.ts';

const READING = {
  font: 'Saira Condensed',
  body: ['#14163C', '#14163C'],
  depth: [0, 1.4],
  edge: 2,
} satisfies Parameters<typeof digitFrames>[2];

/** The dashboard's slots lie a little below the game's digits. */
const lowered =
  (draw: Draw): Draw =>
  async () => {
    const [canvas, context] = newCanvas(29, 55);
    context.drawImage(await draw(), 0, 6);
    return canvas;
  };

export default [
  // 11 stands behind a distance.
  grid({
    file: 'images/numbers1_28x45.png',
    w: 28,
    h: 45,
    columns: 12,
    frames: digitFrames(28, 45, {
      ...READING,
      signs: '0123456789/m',
      size: 44,
      tall: 1.12,
      inkWidth: 1.4,
      face: ['#FFFFFF', '#FFF3CF', '#FFD978'],
    }),
  }),
  // 10 is the gear before the start.
  grid({
    file: 'images/numbers2_29x55.png',
    w: 29,
    h: 55,
    columns: 11,
    frames: digitFrames(29, 55, {
      ...READING,
      signs: '0123456789N',
      size: 37,
      tall: 1.42,
      inkWidth: 0.8,
      face: ['#FFFFFF', '#DDF2FF', '#A9DCFF'],
    }).map(lowered),
  }),
] satisfies Recipe[];
