import { picture, type Recipe } from './recipe.ts';
import { barFill, drawing, type Paper, rays, roundRect } from './ui/index.ts';

/**
 * Pictures that the page shows while a game loads: the filling of the progress bar, and the game's emblem on a plain
 * colour.
 */
export const loadingPictures = (ground: string, emblem: (paper: Paper) => void): Recipe[] => [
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
        g.fillStyle = ground;
        g.fillRect(0, 0, 100, 100);
        rays(g, roundRect(0, 0, 100, 100, 0), 50, 50, 52);
        emblem(paper);
      },
      2,
    ),
    { quality: 88 },
  ),
];
