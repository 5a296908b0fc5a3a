import { batCrack, gloveCatch } from '../effects/baseball.ts';
import { family, one } from './sounds.ts';

export const baseball = family('baseball', {
  bat: one(batCrack, 'hero', 3),
  glove: one(gloveCatch, 'hit', 2, { power: 0.9 }),
});
