import { grid, picture, type Recipe } from '../../../art/recipe.ts';
import { footballTitle } from '../../../art/ui/football-title.ts';
import { drawing } from '../../../art/ui/index.ts';
import { ball, football } from '../../../art/world/index.ts';
import { GOAL_WORD, goalWord } from './parts/goal-word.ts';

const TITLE = { w: 930, h: 400 };

export default [
  picture(
    'sprites/logo_menu.webp',
    TITLE.w,
    TITLE.h,
    drawing(TITLE.w, TITLE.h, (paper) =>
      footballTitle(paper, TITLE.w / 2, TITLE.h / 2, 1.78, { above: 'TABLE', ball: ball(football(), 300) }),
    ),
    { quality: 90 },
  ),
  grid({ file: 'sprites/goal_text.webp', ...GOAL_WORD, columns: 1, frames: [goalWord(0), goalWord(1)], quality: 84 }),
] satisfies Recipe[];
