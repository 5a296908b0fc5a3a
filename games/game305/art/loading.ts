import { picture, type Recipe } from '../../../art/recipe.ts';
import { barFill, drawing } from '../../../art/ui/index.ts';
import { gameIcon } from './parts/icon.ts';

// Pictures of the loading screen. They lie next to the page.
export default [
  picture(
    'progress_bar.png',
    420,
    40,
    drawing(420, 40, (paper) => barFill(paper, [-5, -5, 430, 50])),
  ),
  picture('200x200.jpg', 200, 200, gameIcon, { quality: 88 }),
] satisfies Recipe[];
