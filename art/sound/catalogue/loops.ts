import { rollLoop } from '../effects/bowling.ts';
import { murmur } from '../effects/crowd.ts';
import { meadow } from '../effects/places.ts';
import type { Loop } from './sounds.ts';

// Backgrounds, and other sounds that loop.
export const stadiumMurmur: Loop = { name: 'crowd-murmur', make: murmur, loud: 'bed' };
export const hallMurmur: Loop = {
  name: 'hall-murmur',
  make: (r) => murmur(r, { people: 240, room: 'hall' }),
  loud: 'bed',
};
export const birdsAndWind: Loop = { name: 'meadow', make: meadow, loud: 'bed' };
export const rollingBall: Loop = { name: 'bowling-roll', make: rollLoop, loud: 'engine' };
