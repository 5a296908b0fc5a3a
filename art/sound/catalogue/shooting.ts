import { clay, firework, launcher, pull, reload, shotgun } from '../effects/shooting.ts';
import { family, one } from './sounds.ts';

export const shooting = family('shooting', {
  shot: one(shotgun, 'hero', 3),
  pull: one(pull, 'signal', 2),
  launcher: one(launcher, 'hit', 2),
  clay: one(clay, 'hit', 4),
  reload: one(reload, 'tap', 2),
  firework: one(firework, 'signal'),
});
