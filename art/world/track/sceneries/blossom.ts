import { smooth } from '../../../base/maths.ts';
import { DAY } from '../../light.ts';
import { lay } from '../../paint.ts';
import { colours, inPatch, type Scenery } from './scenery.ts';

const TOWN = colours({
  slab: '#a7a8a7',
  pale: '#b6b6b3',
  seam: '#8f9193',
  lawn: '#8db768',
  petal: '#f6b3cb',
  stone: '#d9d6ce',
});

export const blossom: Scenery = {
  name: 'blossom',
  beyond: '#a7a8a7',
  road: '#565d70',
  line: '#f4f1ec',
  kerb: ['#ff6f9f', '#f8f5f2'],
  wall: ['#f4f1ec', '#35a7a0'],
  cap: '#ffffff',
  slip: 'water',
  light: DAY,
  things: [
    { thing: 'bush', colours: ['#f48fb4', '#f9a8c4', '#ffc3d6'], every: 52, size: [4, 7.5], group: 2 },
    { thing: 'bush', colours: ['#5f9f52', '#76b058'], every: 74, size: [4, 6], group: 3 },
  ],
  land(s) {
    const cell = 92;
    const u = Math.abs((((s.x + 20) / cell) % 1) - 0.5) * cell;
    const v = Math.abs((((s.y + 34) / cell) % 1) - 0.5) * cell;
    const bed = Math.max(Math.hypot(Math.max(0, u - 22), Math.max(0, v - 22)) - 13, 14 - s.off, 26 - s.rim);
    const slab = 15.33;
    const seam = Math.min(
      slab / 2 - Math.abs((((s.x + 20) / slab) % 1) - 0.5) * slab,
      slab / 2 - Math.abs((((s.y + 34) / slab) % 1) - 0.5) * slab,
    );
    lay(s.colour, TOWN.slab, 1);
    const odd = (Math.floor((s.x + 20) / slab) + Math.floor((s.y + 34) / slab)) % 2;
    lay(s.colour, TOWN.pale, odd * 0.55 * smooth(6, 30, s.rim));
    lay(s.colour, TOWN.seam, 0.5 * (1 - smooth(0.3, 0.8, seam)) * smooth(6, 30, s.rim));
    lay(s.colour, TOWN.stone, 1 - smooth(1.6, 2.2, bed));
    lay(s.colour, TOWN.lawn, 1 - smooth(-0.4, 0.2, bed));
    lay(s.colour, TOWN.petal, 0.8 * (1 - smooth(-0.4, 0.2, bed)) * inPatch(s, 24, 7, 0.4));
    return 1.5 * (1 - smooth(1.5, 2.3, bed)) - 0.6 * (1 - smooth(-0.4, 0.4, bed));
  },
};
