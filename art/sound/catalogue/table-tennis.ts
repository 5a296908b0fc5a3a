import { pingBat, pingNet, pingTable } from '../effects/table-tennis.ts';
import { family, one } from './sounds.ts';

export const tabletennis = family('tabletennis', {
  table: one(pingTable, 'tap', 6),
  bat: one(pingBat, 'tap', 6),
  smash: one(pingBat, 'hit', 2, { power: 1 }),
  net: one(pingNet, 'tap'),
});
