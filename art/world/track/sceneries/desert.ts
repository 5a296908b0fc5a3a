import { clamp, smooth } from '../../../base/maths.ts';
import { layeredNoise, noise } from '../../../base/noise.ts';
import { DAY } from '../../light.ts';
import { lay } from '../../paint.ts';
import { colours, patch, type Scenery } from './scenery.ts';

const SAND = colours({ sand: '#dcbb90', pale: '#eacfa6', red: '#c9764a', deep: '#a9583a', dust: '#c79f74' });

export const desert: Scenery = {
  name: 'desert',
  beyond: '#dcbb90',
  road: '#75727c',
  line: '#fbf1dd',
  kerb: ['#e4572e', '#fbf1dd'],
  wall: ['#fbf1dd', '#e09a2a'],
  cap: '#fff9ea',
  slip: 'oil',
  light: DAY,
  things: [
    { thing: 'rock', colours: ['#cf7f52', '#b9683f'], every: 66, size: [4, 9], group: 3 },
    { thing: 'bush', colours: ['#8f9f55', '#a3ad62'], every: 110, size: [3, 5], group: 2 },
  ],
  land(s) {
    lay(s.colour, SAND.sand, 1);
    const wave = Math.sin((s.x * 0.55 + s.y) / 7 + layeredNoise(s.x / 50, s.y / 50, 3, 2) * 14);
    lay(s.colour, SAND.pale, smooth(0.1, 0.45, wave) * 0.55 * smooth(8, 40, s.rim));
    lay(s.colour, SAND.dust, 0.8 * (1 - smooth(2, 5, s.off + noise(s.x / 7, s.y / 7) * 5)));
    // Flat-topped rocks with two steps.
    const mesa = patch(s, 62, 17, 0.4) - 0.25 * (1 - smooth(14, 34, s.off)) - 0.25 * (1 - smooth(16, 50, s.rim));
    const low = clamp(mesa / 0.02);
    const high = clamp((mesa - 0.055) / 0.02);
    lay(s.colour, SAND.red, smooth(0, 0.3, low));
    lay(s.colour, SAND.deep, 0.5 * smooth(0, 0.5, high) * (1 - smooth(0.8, 1, high)));
    return low * 5 + high * 6;
  },
};
