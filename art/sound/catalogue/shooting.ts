import { clay, firework, shotgun } from '../effects/shooting.ts';
import { family, one } from './sounds.ts';

export const shooting = family('shooting', {
  shot: one(shotgun, 'hero', 2),
  clay: one(clay, 'hit', 3),
  firework: one(firework, 'signal'),
});
