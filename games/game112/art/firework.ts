import { grid, type Recipe } from '../../../art/recipe.ts';
import { burst, sparks } from '../../../art/ui/firework.ts';

const SIZE = 175;
const FRAMES = 30;
const SPARKS = sparks('finish', [
  [10, 32, 3, '#FFE14A'],
  [14, 54, 3.3, '#FF6A3C'],
  [18, 71, 3.6, '#4CC7F4'],
]);

export default [
  grid({
    file: 'images/firework0_175x175.png',
    w: SIZE,
    h: SIZE,
    columns: 6,
    frames: Array.from({ length: FRAMES }, (_, i) => burst(SIZE, SPARKS, i, FRAMES)),
  }),
] satisfies Recipe[];
