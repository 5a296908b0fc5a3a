import { checker, chess, dice } from '../effects/board.ts';
import { family, one } from './sounds.ts';

export const board = family('board', {
  dice: one(dice, 'hit', 3),
  die: one(dice, 'hit', 2, { count: 1 }),
  checker: one(checker, 'tap', 3),
  chess: one(chess, 'tap', 3),
});
