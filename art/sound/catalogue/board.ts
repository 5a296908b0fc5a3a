import { checker, chess, dice, take } from '../effects/board.ts';
import { family, one } from './sounds.ts';

export const board = family('board', {
  dice: one(dice, 'hit', 3),
  checker: one(checker, 'tap', 4),
  chess: one(chess, 'tap', 4),
  take: one(take, 'tap', 3),
});
