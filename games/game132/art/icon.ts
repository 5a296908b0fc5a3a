import { gameIcon } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { ball, bat } from '../../../art/ui/index.ts';

export default [
  gameIcon(['#9DE4FF', '#1B5FD0'], (paper) => {
    bat(paper, [58, 41, 0.62, 0.62], ['#7FD4FF', '#2E8BF0', '#1A57AE']);
    bat(paper, [42, 43, 0.66, -0.6]);
    ball(paper, [74, 76, 0.4], ['#FFE9A8', '#FFA62B', '#E8701A']);
  }),
] satisfies Recipe[];
