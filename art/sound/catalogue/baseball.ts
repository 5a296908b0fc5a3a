import { batCrack, gloveCatch } from '../effects/baseball.ts';
import { family, one } from './sounds.ts';

export const baseball = family('baseball', {
  bat: one(batCrack, 'hero', 4),
  glove: one(gloveCatch, 'hit', 3, { power: 0.9 }),
});
