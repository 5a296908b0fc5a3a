import { smooth } from '../../../base/maths.ts';
import { noise } from '../../../base/noise.ts';
import { DAY } from '../../light.ts';
import { lay } from '../../paint.ts';
import { colours, inPatch, type Scenery } from './scenery.ts';
import { water } from './water.ts';

const ISLE = colours({ grass: '#7fb858', deep: '#5f9f4c', beach: '#f0dcae', wet: '#dcc28e' });

export const resort: Scenery = {
  name: 'resort',
  beyond: '#498997',
  road: '#5f6878',
  line: '#ffffff',
  kerb: ['#ffc21f', '#2a3a6e'],
  wall: ['#ffffff', '#ff5f57'],
  cap: '#ffffff',
  slip: 'water',
  light: DAY,
  things: [
    { thing: 'bush', colours: ['#4f9a48', '#63ad4d', '#83c257'], every: 44, size: [4, 8], group: 3, until: 30 },
    { thing: 'bush', colours: ['#ff7f6a', '#ffb04a', '#ffd84f'], every: 70, size: [3, 4.5], group: 3, until: 26 },
  ],
  land(s) {
    const shore = s.off - 40 + (noise(s.x / 30, s.y / 30, 9) - 0.5) * 22;
    if (shore > 0) {
      water(s, shore);
      return 0;
    }
    lay(s.colour, ISLE.beach, 1);
    lay(s.colour, ISLE.wet, smooth(-2.2, -1.4, shore));
    lay(s.colour, ISLE.grass, 1 - smooth(-9.6, -9, shore));
    lay(s.colour, ISLE.deep, (1 - smooth(-9.6, -9, shore)) * inPatch(s, 40, 5, 0.45));
    return 1.6 * (1 - smooth(-10, -8.6, shore)) + 0.5;
  },
};
