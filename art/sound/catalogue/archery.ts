import { bow, target } from '../effects/archery.ts';
import { family, one } from './sounds.ts';

export const archery = family('archery', {
  release: one(bow, 'hit', 3),
  target: one(target, 'hit', 3),
});
