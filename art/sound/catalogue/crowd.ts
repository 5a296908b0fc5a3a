import { applause, boo, cheer, clapChant, goal, ole, ooh } from '../effects/crowd.ts';
import { family, one } from './sounds.ts';

export const crowd = family('crowd', {
  goal: one(goal, 'crowd', 2),
  ooh: one(ooh, 'crowd', 2),
  oohHall: one(ooh, 'crowd', 1, { people: 70, room: 'hall' }),
  ole: one(ole, 'crowd', 2),
  boo: one(boo, -17, 2),
  // Rhythmic clapping, played once.
  clapping: one(clapChant, -17),
  applause: one(applause, 'crowd'),
  // Spectators in a sports hall, from polite applause to wild cheering.
  hall1: one(cheer, -20, 1, { length: 2, joy: 0 }),
  hall2: one(cheer, -18, 1, { length: 3, joy: 0.25 }),
  hall3: one(cheer, -17, 1, { length: 2.2, joy: 0.5 }),
  hall4: one(cheer, -16, 1, { length: 3.1, joy: 0.75 }),
  hall5: one(cheer, 'crowd', 1, { length: 3.6, joy: 1 }),
});
