import { balloonPop, bow, draw, flight, ground, target } from '../effects/archery.ts';
import { family, one } from './sounds.ts';

export const archery = family('archery', {
  draw: one(draw, -22, 2),
  release: one(bow, 'hit', 3),
  flight: one(flight, 'tap', 2),
  target: one(target, 'hit', 4),
  ground: one(ground, 'tap', 2),
  balloon: one(balloonPop, 'hit', 3),
});
