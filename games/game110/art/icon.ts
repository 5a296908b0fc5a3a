import { gameIcon } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { hat } from './gallery/tools.ts';
import { ballIn } from './parts/ball-picture.ts';
import { pin } from './parts/pin-picture.ts';

export default [
  gameIcon(['#FFB07A', '#5A2E9C'], (paper) => {
    pin(paper, [28, 80, 0.66, -0.2]);
    pin(paper, [74, 80, 0.66, 0.2]);
    pin(paper, [51, 78, 0.74]);
    ballIn(paper, 50, 68, 23);
  }),
  // The icon of the gallery.
  {
    ...gameIcon(['#9BE3FF', '#2A3FA8'], (paper) => {
      pin(paper, [50, 95, 0.68]);
      hat(paper, [50, 20, 0.34]);
    }),
    file: 'gallery/icon.png',
  },
] satisfies Recipe[];
