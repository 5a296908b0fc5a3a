import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { clock } from '../../../art/ui/index.ts';
import { ballPicture } from './parts/balls.ts';

/** Balls and a clock. The icon of the collection's other pool game shows a cue. */
export default [
  gameIcon(['#8FF0D0', '#0E7A6A'], (paper) => {
    for (const [number, x, y] of [
      [3, 30, 33],
      [1, 68, 30],
      [8, 42, 66],
    ] as const)
      putThing(paper, ballPicture(number, 300), x, y, 44);
    clock(paper, [75, 70, 0.5]);
  }),
] satisfies Recipe[];
