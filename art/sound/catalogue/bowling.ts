import { pins } from '../effects/bowling.ts';
import { family, one } from './sounds.ts';

export const bowling = family('bowling', {
  pins1: one(pins, 'hit', 2, { count: 1 }),
  pins4: one(pins, 'hit', 2, { count: 4 }),
  strike: one(pins, 'hero', 2, { count: 10 }),
});
