import { paddle, rail } from '../effects/air-hockey.ts';
import { pocket } from '../effects/billiards.ts';
import { family, one } from './sounds.ts';

export const airhockey = family('airhockey', {
  paddle: one(paddle, 'hit', 4),
  wall: one(rail, 'hit', 4),
  goal: one(pocket),
});
