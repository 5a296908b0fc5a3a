import { balloonPop, bow, flight, ground, target, wood } from '../effects/archery.ts';
import { family, one } from './sounds.ts';

export const archery = family('archery', {
  release: one(bow, 'hit', 3),
  flight: one(flight, 'tap', 2),
  target: one(target, 'hit', 4),
  wood: one(wood, 'hit', 3),
  ground: one(ground, 'tap', 2),
  balloon: one(balloonPop, 'hit', 3),
});
