import { basket, board, bounce, ignite, rim, swish, toss } from '../effects/basketball.ts';
import { buzzer } from '../effects/signals.ts';
import { family, one } from './sounds.ts';

export const basketball = family('basketball', {
  bounce: one(bounce, 'hit', 4),
  bounceSoft: one(bounce, 'tap', 2, { power: 0.2 }),
  rim: one(rim, 'hit', 3),
  board: one(board, 'hit', 2),
  swish: one(swish, 'hit', 2),
  toss: one(toss, 'tap'),
  basket: one(basket),
  ignite: one(ignite, 'signal'),
  buzzer: one(buzzer, 'signal'),
});
