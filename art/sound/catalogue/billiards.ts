import { billiard, cushion, pocket } from '../effects/billiards.ts';
import { family, one } from './sounds.ts';

export const billiards = family('billiards', {
  click1: one(billiard, -30, 2, { power: 0.1 }),
  click2: one(billiard, -26, 2, { power: 0.4 }),
  click3: one(billiard, -23, 2, { power: 0.7 }),
  click4: one(billiard, -20, 3, { power: 1 }),
  cushion: one(cushion, 'tap', 3),
  pocket: one(pocket, 'hit', 2),
});
