import { smooth } from '../../../base/maths.ts';
import { noise } from '../../../base/noise.ts';
import { NIGHT } from '../../light.ts';
import { lay } from '../../paint.ts';
import { colours, type Scenery } from './scenery.ts';

/** Width of the avenue along the edges of the picture. The area between the avenues is divided into whole blocks. */
const AVENUE = 18;
const CELL = (800 - 2 * AVENUE) / 13;

const CITY = colours({
  roof: '#3f4774',
  pale: '#5a64a0',
  street: '#2b2f4c',
  lamp: '#ffcf7a',
  cyan: '#37d8ff',
  pink: '#ff4fa8',
});

export const night: Scenery = {
  name: 'night',
  beyond: '#2b2f4c',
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
    const [x, y] = [(s.x - AVENUE) / CELL, (s.y - AVENUE) / CELL];
    const i = Math.floor(x);
    const j = Math.floor(y);
    const u = Math.abs(x - i - 0.5) * CELL;
    const v = Math.abs(y - j - 0.5) * CELL;
    const block = Math.max(u, v) - 21;
    const middle = noise(i * 3.7, j * 5.3, 2);
    lay(s.colour, CITY.street, 1);
    const free = s.rim > AVENUE ? smooth(12, 13, s.off) : 0;
    const roof = (1 - smooth(-0.5, 0.3, block)) * free;
    lay(s.colour, middle > 0.5 ? CITY.roof : CITY.pale, roof);
    const sign = (1 - smooth(0.5, 1.1, Math.abs(block + 3))) * free;
    const lit = middle > 0.62 ? CITY.cyan : middle < 0.36 ? CITY.pink : CITY.lamp;
    if (middle > 0.62 || middle < 0.42) {
      lay(s.colour, lit, sign * 0.9);
      s.glow = sign * 0.9;
    }
    const lamp = smooth(0.55, 0.95, Math.cos(x * Math.PI * 2) * Math.cos(y * Math.PI * 2));
    lay(s.colour, CITY.lamp, 0.22 * lamp * (1 - roof));
    return roof * (4 + middle * 7);
  },
};
