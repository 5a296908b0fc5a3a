import { smooth } from '../../../base/maths.ts';
import { noise } from '../../../base/noise.ts';
import { DAY } from '../../light.ts';
import { lay } from '../../paint.ts';
import { colours, inPatch, patch, type Scenery, swells } from './scenery.ts';

const SNOW = colours({ white: '#f5f9ff', blue: '#dcebfa', ice: '#a9d8f2', trodden: '#cfdcea' });

export const snow: Scenery = {
  name: 'snow',
  beyond: '#ffffff',
  road: '#71819c',
  line: '#ffffff',
  kerb: ['#2f7fe6', '#f8fbff'],
  wall: ['#e8323c', '#f4f6fb'],
  cap: '#ffffff',
  slip: 'ice',
  light: DAY,
  things: [
    { thing: 'bush', colours: ['#ffffff', '#eaf3fd', '#dbeafa'], every: 70, size: [5, 9], group: 3 },
    { thing: 'rock', colours: ['#9aa9bf', '#b3c0d2'], every: 100, size: [4, 7], group: 3 },
  ],
  land(s) {
    lay(s.colour, SNOW.white, 1);
    lay(s.colour, SNOW.blue, inPatch(s, 70, 5, 0.46));
    const pond = patch(s, 90, 21, 0.36) * smooth(14, 26, s.off);
    lay(s.colour, SNOW.ice, smooth(0.004, 0.02, pond));
    lay(s.colour, SNOW.white, 0.7 * (1 - smooth(0.006, 0.014, Math.abs(pond - 0.045))));
    s.gloss = 0.2 * smooth(0.004, 0.02, pond);
    lay(s.colour, SNOW.trodden, 0.8 * (1 - smooth(2, 5, s.off + noise(s.x / 7, s.y / 7) * 5)));
    return swells(s, 9) * (1 - smooth(-0.05, 0.01, pond));
  },
};
