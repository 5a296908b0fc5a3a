import { atlas, type Recipe } from '../../../art/recipe.ts';
import { circle, ellipse, hollow, type Paper, panel, polygon, soften, solid, TONES } from '../../../art/ui/index.ts';
import { COLUMNS, ROWS, SHELF } from '../shelf.ts';
import { painted } from './parts/dense.ts';

// Pictures of the shelf and the stand on which the balls of the shop lie.

const { indigo, amber } = TONES;

/** A panel with a hollow for each ball. */
const shelf = (paper: Paper) => {
  panel(paper, [13, 18, SHELF.w - 26, SHELF.h - 36], { corner: 52, frameWidth: 9 });
  for (const x of COLUMNS)
    for (const y of ROWS)
      hollow(paper, circle(0, 0, 50), {
        at: [x - SHELF.x + SHELF.w / 2, y - SHELF.y + SHELF.h / 2],
        fill: ['#3C3DA6', '#5358CF'],
        shade: '#14163e',
        deep: 6,
      });
};

/** The stand for the one ball that the shop presents. It stands on the shelf. */
const stand = (paper: Paper) => {
  const foot = polygon([
    [-52, 20],
    [52, 20],
    [84, 150],
    [-84, 150],
  ]);
  const look = { at: [190, 30] as [number, number], inkWidth: 4, edge: 9, shadow: 0 };
  solid(paper, soften(foot, 6), {
    ...look,
    fill: [indigo.light, indigo.face, indigo.low],
    wall: indigo.wall,
    depth: 4,
  });
  solid(paper, ellipse(0, 0, 180, 25), {
    ...look,
    fill: [amber.light, amber.face, amber.low],
    wall: amber.wall,
    depth: 16,
  });
};

export default [
  atlas({
    file: 'images/shelf.webp',
    quality: 88,
    frames: {
      shelf: painted(SHELF.w, SHELF.h, shelf),
      stand: painted(380, 190, stand),
    },
  }),
] satisfies Recipe[];
