import { picture, type Recipe } from '../../../art/recipe.ts';
import { fitted, star } from '../../../art/ui/index.ts';
import { ball, ballShadow } from '../../../art/world/index.ts';
import { ARM, arm } from './parts/arm.ts';
import { BOARD, board } from './parts/board.ts';
import { leather } from './parts/leather.ts';

export default [
  picture('sprites/board.png', BOARD.w, BOARD.h, board),
  picture('sprites/arm.png', ARM.w, ARM.h, arm, { quality: 50 }),
  picture(
    'sprites/bonus.png',
    92,
    92,
    fitted(92, 92, (paper) => star(paper, [0, 0])),
  ),
  picture('sprites/ball_shadow.png', 100, 34, () => ballShadow(100, 34, 0.8)),
  picture('sprites/player_life.png', 52, 52, () => ball(leather, 52)),
] satisfies Recipe[];
