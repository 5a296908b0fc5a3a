import { smooth } from '../../../base/maths.ts';
import { noise } from '../../../base/noise.ts';
import { DAY } from '../../light.ts';
import { lay } from '../../paint.ts';
import { colours, inPatch, type Scenery, swells } from './scenery.ts';

const FIELD = colours({ straw: '#c6bc75', pale: '#d6ca84', green: '#a9b263', deep: '#8fa556', dirt: '#b08c57' });

export const hills: Scenery = {
  name: 'hills',
  beyond: '#c6bc75',
  road: '#626b7e',
  line: '#f2efe2',
  kerb: ['#e8323c', '#f6f3ea'],
  wall: ['#f4f1e8', '#2f6fe0'],
  cap: '#fffdf4',
  slip: 'oil',
  light: DAY,
  things: [
    { thing: 'bush', colours: ['#5f9a4a', '#6faa4c', '#86ba52'], every: 62, size: [5, 9], group: 3 },
    { thing: 'rock', colours: ['#b9ad96', '#a79c8c'], every: 110, size: [3, 6], group: 3 },
    { thing: 'bale', colours: ['#e9bf55'], every: 170, size: [4, 4.6], group: 2 },
  ],
  land(s) {
    lay(s.colour, FIELD.straw, 1);
    lay(s.colour, FIELD.pale, inPatch(s, 62, 9, 0.5) * 0.8);
    lay(s.colour, FIELD.green, inPatch(s, 84, 3, 0.46));
    lay(s.colour, FIELD.deep, inPatch(s, 84, 3, 0.46, 0.05));
    lay(s.colour, FIELD.dirt, 0.75 * (1 - smooth(2, 5, s.off + noise(s.x / 7, s.y / 7) * 5)));
    return swells(s, 7);
  },
};
