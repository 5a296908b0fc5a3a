import { smooth } from '../../../base/maths.ts';
import { DAY } from '../../light.ts';
import { lay } from '../../paint.ts';
import type { Scenery } from './scenery.ts';
import { SEA, water } from './water.ts';

export const lagoon: Scenery = {
  name: 'lagoon',
  beyond: '#4c8898',
  road: '#737d90',
  line: '#fbf6e8',
  kerb: ['#ff6a4c', '#fbf6e8'],
  wall: ['#fbf6e8', '#2b4aa0'],
  cap: '#ffffff',
  slip: 'water',
  light: DAY,
  islets: true,
  things: [
    { thing: 'rock', colours: ['#8fa0a0', '#a9b5b0'], every: 84, size: [4, 7], group: 3 },
    { thing: 'boat', colours: ['#e8323c', '#2f6fe0', '#ffc21f'], every: 68, size: [14, 16] },
  ],
  land(s) {
    // A pier: planks along the road, then the sea.
    const board = 9;
    water(s, s.off - board);
    if (s.off > board + 0.4) return 0;
    lay(s.colour, SEA.plank, 1 - smooth(board - 0.3, board + 0.3, s.off));
    const gap = 2 - Math.abs(((s.along / 4) % 1) - 0.5) * 4;
    lay(s.colour, SEA.gap, 0.6 * (1 - smooth(0.25, 0.7, gap)) * (1 - smooth(board - 0.3, board + 0.3, s.off)));
    s.gloss = 0;
    return 2.2 * (1 - smooth(board - 0.6, board + 0.2, s.off));
  },
};
