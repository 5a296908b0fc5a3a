import { grid, type Recipe } from '../../../art/recipe.ts';
import { digitFrames } from '../../../art/ui/index.ts';

const READING = {
  font: 'Saira Condensed',
  body: ['#14163C', '#14163C'],
  depth: [0, 1.4],
  edge: 2,
} satisfies Parameters<typeof digitFrames>[2];

export default [
  // 10 stands between a race and the number of races, 11 behind a distance.
  grid({
    file: 'images/numbers1_26x38.png',
    w: 26,
    h: 38,
    columns: 12,
    frames: digitFrames(26, 38, {
      ...READING,
      signs: '0123456789/m',
      size: 38,
      tall: 1.12,
      inkWidth: 1.3,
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
    }),
  }),
] satisfies Recipe[];
