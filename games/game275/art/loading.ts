import { picture, type Recipe } from '../../../art/recipe.ts';
import { barFill, drawing, rays, roundRect } from '../../../art/ui/index.ts';
import { emblem } from './parts/emblem.ts';

// What shows while all else loads; both lie beside the page.
export default [
  picture(
    'progress_bar.png',
    420,
    40,
    drawing(420, 40, (paper) => barFill(paper, [-5, -5, 430, 50])),
  ),
  picture(
    '200x200.jpg',
    200,
    200,
    drawing(
      200,
      200,
      (paper) => {
        const g = paper.at();
        g.fillStyle = '#3f9a44';
        g.fillRect(0, 0, 100, 100);
        rays(g, roundRect(0, 0, 100, 100, 0), 50, 50, 52);
        emblem(paper);
      },
      2,
    ),
    { quality: 88 },
  ),
] satisfies Recipe[];
