import { smooth } from '../../../base/maths.ts';
import { noise } from '../../../base/noise.ts';
import { NIGHT } from '../../light.ts';
import { lay } from '../../paint.ts';
import { colours, type Scenery } from './scenery.ts';

const CITY = colours({
  ground: '#1b1d1b',
  roof: '#3f4774',
  pale: '#5a64a0',
  street: '#2b2f4c',
  lamp: '#ffcf7a',
  cyan: '#37d8ff',
  pink: '#ff4fa8',
});

export const night: Scenery = {
  name: 'night',
  beyond: '#1b1d1b',
  road: '#5a628a',
  line: '#dfe6ff',
  kerb: ['#ff4fa8', '#37d8ff'],
  wall: ['#59618f', '#7a55d8'],
  cap: '#a9b4ff',
  slip: 'oil',
  light: NIGHT,
  lamps: 74,
  things: [],
  land(s) {
    const cell = 58;
    const i = Math.floor(s.x / cell);
    const j = Math.floor(s.y / cell);
    const u = Math.abs(s.x / cell - i - 0.5) * cell;
    const v = Math.abs(s.y / cell - j - 0.5) * cell;
    const block = Math.max(u, v) - 21;
    const middle = noise(i * 3.7, j * 5.3, 2);
    lay(s.colour, CITY.ground, 1);
    const shown = smooth(8, 40, s.rim);
    lay(s.colour, CITY.street, shown);
    const free = smooth(12, 13, s.off) * shown;
    const roof = (1 - smooth(-0.5, 0.3, block)) * free;
    lay(s.colour, middle > 0.5 ? CITY.roof : CITY.pale, roof);
    const sign = (1 - smooth(0.5, 1.1, Math.abs(block + 3))) * free;
    const lit = middle > 0.62 ? CITY.cyan : middle < 0.36 ? CITY.pink : CITY.lamp;
    if (middle > 0.62 || middle < 0.42) {
      lay(s.colour, lit, sign * 0.9);
      s.glow = sign * 0.9;
    }
    const lamp = smooth(0.55, 0.95, Math.cos((s.x / cell) * Math.PI * 2) * Math.cos((s.y / cell) * Math.PI * 2));
    lay(s.colour, CITY.lamp, 0.22 * lamp * (1 - roof) * shown);
    return roof * (4 + middle * 7);
  },
};
