import { billiard, breakShot, cue, cushion, pocket, rack } from '../effects/billiards.ts';
import { family, one } from './sounds.ts';

export const billiards = family('billiards', {
  click1: one(billiard, -30, 3, { power: 0.1 }),
  click2: one(billiard, -26, 3, { power: 0.4 }),
  click3: one(billiard, -23, 3, { power: 0.7 }),
  click4: one(billiard, -20, 3, { power: 1 }),
  cueSoft: one(cue, -24, 2, { power: 0.2 }),
  cue: one(cue, -20, 2, { power: 0.8 }),
  break: one(breakShot, 'hit', 2),
  cushionSoft: one(cushion, -26, 3, { power: 0.15 }),
  cushion: one(cushion, 'tap', 3),
  rack: one(rack, 'tap', 2),
  pocket: one(pocket, 'hit', 3),
});
