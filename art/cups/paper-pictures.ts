import { atlas, type Recipe } from '../recipe.ts';
import { painted } from './interface.ts';
import { frontPage, PAGE } from './newspaper.ts';
import { pairMarker, scoreBox } from './pairs.ts';

/** Pictures for the newspaper, and for the list of pairs that is shown with it. */
export const paperPictures: Recipe = atlas({
  file: 'images/papers.webp',
  quality: 86,
  frames: {
    newspapersbase: painted(PAGE.w, PAGE.h, (paper) => frontPage(paper)),
    'pairMarker/00': painted(308, 28, (paper) => pairMarker(paper, 154, 14, 1)),
    'pairMarker/01': painted(308, 28, (paper) => pairMarker(paper, 154, 14, 1, true)),
    scorebox: painted(60, 28, (paper) => scoreBox(paper, '', 30, 13)),
  },
});
