import { grid, type Recipe } from '../../../art/recipe.ts';
import { digitFrames } from '../../../art/ui/index.ts';

/** Digits of 51 × 63 pixels. Their outline is thick, because the game shows them much smaller. */
const digits = (name: string, face: string[], body: [string, string], signs = '0123456789') =>
  grid({
    file: `images/numbers${name}_51x63.png`,
    w: 51,
    h: 63,
    columns: signs.length,
    colours: 96,
    frames: digitFrames(51, 63, { face, body, signs, inkWidth: 3.6, edge: 3.4 }),
  });

export default [
  digits('Blue', ['#F0FBFF', '#7FD4FF', '#2E9DF2'], ['#1F5FC4', '#123A7E']),
  digits('Green', ['#F4FFC9', '#8BE04E', '#35AE3C'], ['#1C7A3C', '#0F5534']),
  digits('Red', ['#FFF0DC', '#FF9A6A', '#F4513F'], ['#A41F3C', '#6E1433'], '0123456789/'),
  grid({
    file: 'images/numbersLevel_21x37.png',
    w: 21,
    h: 37,
    columns: 10,
    colours: 48,
    frames: digitFrames(21, 37, {
      face: ['#FFFFFF', '#FFF8E6', '#FFE2A8'],
      body: ['#3C3DA6', '#262473'],
      tall: 1.2,
      size: 26,
      inkWidth: 2,
      depth: [0, 1.6],
    }),
  }),
] satisfies Recipe[];
