import { ballDown, ballReturn, gutter, pins, pit } from '../effects/bowling.ts';
import { family, one } from './sounds.ts';

export const bowling = family('bowling', {
  ballDown: one(ballDown, 'hit', 2),
  gutter: one(gutter, 'hit', 2),
  pins1: one(pins, 'hit', 3, { count: 1 }),
  pins4: one(pins, 'hit', 3, { count: 4 }),
  strike: one(pins, 'hero', 3, { count: 10 }),
  pit: one(pit, 'hit', 2),
  ballReturn: one(ballReturn, 'tap'),
});
