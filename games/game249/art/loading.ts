import { picture, type Recipe } from '../../../art/recipe.ts';
import { barFill, barSlot, drawing } from '../../../art/ui/index.ts';
import { AROUND } from '../view/fine-pictures.ts';
import { FILLING, SIGN, SLOT } from '../view/loading-sign.ts';
import { beams } from './parts/beams.ts';
import { logo } from './parts/signs.ts';

// Pictures of the loading screen. Their files are small, because everything else loads after them.

/** Pixels per unit. Few are enough, because the background is blurred. */
const K = 0.25;

export default [
  picture('img/bg.png', 410, 485, () => beams({ ...AROUND, k: K }), { colours: 'all', tolerance: 4 }),
  picture(
    'img/mbSplash.png',
    SIGN.w * 2,
    SIGN.h * 2,
    drawing(
      SIGN.w * 2,
      SIGN.h * 2,
      (paper) => {
        logo(paper);
        barSlot(paper, [SLOT.x + 4, SLOT.y + 4, SLOT.w - 8, SLOT.h - 8]);
        barFill(paper, [FILLING.x - 3, FILLING.y - 3, FILLING.w + 6, FILLING.h + 6]);
      },
      2,
    ),
    { quality: 85 },
  ),
] satisfies Recipe[];
