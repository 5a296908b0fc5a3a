import { standRows } from '../../../art/cups/fans.ts';
import { keeperPictures, matchPictures } from '../../../art/cups/match-pictures.ts';
import { matchPlan } from '../../../art/cups/shoot-out.ts';
import { atlas, picture, type Recipe } from '../../../art/recipe.ts';
import { pitchLines, stadium } from '../../../art/world/index.ts';

/** The area of the stadium that usual windows show, and the area for windows that are taller than wide. */
const WIDE = { left: -260, top: -95, w: 1320, h: 640, fine: 1.4 };
const TALL = { left: -20, top: -760, w: 840, h: 1968, fine: 1 };

const place = (part: typeof WIDE) => () => {
  const plan = matchPlan(part);
  return stadium(plan.w, plan.h, {
    ...plan,
    goal: false,
    lines: pitchLines,
    night: true,
    // Less detail is enough, because everything else is in front of the stadium.
    fine: 2,
    behind: 12,
    boards: 6.1,
    words: false,
    lawn: { light: '#5aa63f', dark: '#43903a' },
  }).canvas;
};

export default [
  matchPictures,
  ...keeperPictures,
  picture('images/stadium.jpg', Math.round(WIDE.w * WIDE.fine), WIDE.h * WIDE.fine, place(WIDE), { quality: 78 }),
  picture('images/stadium-tall.jpg', TALL.w, TALL.h, place(TALL), { quality: 74 }),
  atlas({ file: 'images/audience.webp', quality: 72, frames: standRows((row) => `audience${row + 1}`) }),
] satisfies Recipe[];
